/*
 * Feeds touches into a window of 1080 by 1920 and checks what comes of them. One test follows a
 * touch from press to release through the interaction library, and the other checks that a
 * touchable sprite fits its collider to its picture.
 */
using System.Numerics;
using ZKQuorl;

namespace Framework.Tests;

public class InteractionTests
{
    readonly World world = new(new NoPlatform { Width = 1080, Height = 1920 });

    [Theory]
    [InlineData(5, true)]
    [InlineData(20, false)]
    public void One_touch_is_followed_until_it_ends(float way, bool tap)
    {
        var host = new SceneObject("host") { new InteractableSprite() }.Live().Get<InteractableSprite>()!;
        var from = new Vector2(500, 500);
        Assert.Null(ZKInteractionLib.GetSingleTouchInteraction());
        world.Frame(.02f, [new(InputKind.Down, from)]);
        var interaction = ZKInteractionLib.GetSingleTouchInteraction()!;
        int moved = 0, ended = 0;
        interaction.MonitorTouch(host, _ => moved++, _ => ended++);
        // A touch that somebody monitors is not handed out again, so two objects can't follow the
        // same one.
        Assert.Null(ZKInteractionLib.GetSingleTouchInteraction());
        world.Frame(.02f, [new(InputKind.Move, from + new Vector2(way, 0))]);
        world.Frame(.02f);
        // A way of 5 still counts as a tap and one of 20 doesn't. The end handler must stay silent
        // while the finger is down.
        Assert.Equal((tap, 0), (interaction.tap, ended));
        // Two frames have passed, the second without input, so the handler is expected to go on
        // being called while the finger rests.
        Assert.True(moved >= 2);
        world.Frame(.02f, [new(InputKind.Up, from + new Vector2(way, 0))]);
        world.Frame(.02f);
        Assert.Equal(1, ended);
        world.Frame(.02f, [new(InputKind.Down, from)]);
        Assert.NotNull(ZKInteractionLib.GetSingleTouchInteraction());
    }

    [Fact]
    public void A_touchable_sprite_keeps_a_box_of_its_size()
    {
        var thing = new SceneObject("thing")
        {
            new SpriteRenderer { Sprite = Sprite.Draw("box", """<svg viewBox="0 0 200 100"></svg>""") }, new BoxCollider(), new InteractableSprite(),
        };
        thing.LocalScale = new(2);
        thing.Live();
        world.Frame(.02f);
        // The size is in the object's own units: 200 by 100 becomes 2 by 1, and the scale of 2 set
        // above doesn't enter into it. The depth is 1.
        Assert.Equal(new Vector3(2, 1, 1), thing.Get<BoxCollider>()!.Size);
    }
}
