namespace Match3Base;

/// <summary>The rainbow's bolts, and the gust that shows where pieces fall another way.</summary>
static class Bolts
{
    [Template("Effects/Bolt")]
    static SceneObject Bolt()
    {
        var (one, other, single) = (Lightning("One"), Lightning("Other"), Lightning("Single"));
        return new("Bolt")
        {
            one, other, single,
            new LightingFxController { lightFx1 = one.Get<Lightning>()!, lightFx2 = other.Get<Lightning>()!, singleLightFx = single.Get<Lightning>()!, flowEffectPrefab = Template.At("Effects/Spark"), amount = 2 },
        };
    }

    static SceneObject Lightning(string name) => new(name) { new Lightning { Delay = (0, .08f), Width = .09f, SortingLayer = BoardOrder.Overlay, Order = 5 } };

    [Template("Effects/Spark")]
    static SceneObject Spark() => new("Spark") { new SpriteRenderer { Sprite = Sprite.At("effects/flash"), Size = new(.9f), Light = 1, SortingLayer = BoardOrder.Overlay, Order = 6 } };

    [Template("Effects/Wind")]
    static SceneObject Wind() => new("Wind")
    {
        new Trail { Life = .5f, Width = .16f, Tint = new(1, 1, 1, .7f), SortingLayer = BoardOrder.Pieces, Order = BoardOrder.Surface + 5 },
        new EnableTrailRenderer(), new ParticleFollow(),
    };
}
