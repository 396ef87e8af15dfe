using Engine;

_ = new World();
