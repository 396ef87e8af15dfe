
_ = new World();
