/*
 * Follows simulated fingers from the press to the release and checks which element is hit and
 * which events it gets. Listeners write into one list in the order of arrival, so the drag test
 * can compare the whole sequence. Other tests ask directly for the element at the screen centre,
 * or count clicks, while groups, clips, canvases and event systems are switched between the
 * attempts.
 */
namespace Marrowvale.Engine.Tests.UI;

public sealed class PointerTests : UiFixture
{
    private readonly List<string> _heard = [];

    [Fact]
    public void A_drag_bubbles_up_and_ends_with_up_drop_and_end_drag()
    {
        var tile = Box("Tile", at: new(-400, 0));
        // The picture takes the hit, but the listeners sit on its parent, so the events must climb
        // to it.
        var face = Image("Face", tile);
        Listen(
            tile,
            PointerAction.Down,
            PointerAction.Up,
            PointerAction.Click,
            PointerAction.BeginDrag,
            PointerAction.EndDrag
        );
        var slot = Image("Slot", at: new(400, 0));
        Listen(slot, PointerAction.Enter, PointerAction.Exit);
        slot.Get<UiEventTrigger>()!
            .On(PointerAction.Drop)
            .Add(e => _heard.Add($"{e.Dragged!.Name} dropped on {e.Hit!.Name}"));

        // Click is listened for as well, and its absence from the list below shows that a drag
        // replaces it.
        World.Drag(CentreOf(face), CentreOf(slot));

        Assert.Equal(
            [
                "Tile Down",
                "Tile BeginDrag",
                "Slot Enter",
                "Tile Up",
                "Tile dropped on Slot",
                "Tile EndDrag",
                "Slot Exit",
            ],
            _heard
        );
    }

    [Fact]
    public void A_button_clicks_only_for_a_whole_tap_while_it_is_usable()
    {
        var group = Box("Group").Node.Add<UiGroup>();
        var button = Image("Button", group).Node.Add<UiButton>();
        var clicks = 0;
        button.Clicked.Add(() => clicks++);
        // Resets the count, so each case stands alone, and steps once more so that a late click
        // would be counted too.
        int ClicksOf(Action act)
        {
            clicks = 0;
            act();
            World.Step();
            return clicks;
        }

        // The finger moves 60 pixels but lifts inside the button, whose edge is 100 from the
        // centre, so this is still a click. The drag below ends outside and is none.
        Assert.Equal(1, ClicksOf(() => World.Drag(Screen.Center, Screen.Center + new Vec2(60, 0))));
        Assert.Null(UiEventSystem.Selected);
        Assert.Equal(0, ClicksOf(() => World.Drag(Screen.Center, Vec2.Zero)));
        World.FingerDown(Screen.Center);
        World.FingerDown(Screen.Center, finger: 1);
        // Two fingers on one button make a single click, not one each.
        Assert.Equal(1, ClicksOf(() => Array.ForEach([0, 1], World.FingerUp)));
        World.FingerDown(Screen.Center);
        // A cancelled touch ends the hold without clicking.
        Assert.Equal(0, ClicksOf(InputFeed.CancelAll));
        Assert.False(button.IsHeld);
        group.Interactable = false;
        Assert.Equal(0, ClicksOf(() => World.Tap(Screen.Center)));
        (group.Interactable, Canvas.Get<UiEventSystem>()!.Enabled) = (true, false);
        Assert.Equal(0, ClicksOf(() => World.Tap(Screen.Center)));
        // With the first event system disabled the taps went nowhere; a second one on another node
        // takes over.
        new Node("Another").Add<UiEventSystem>();
        Assert.Equal(1, ClicksOf(() => World.Tap(Screen.Center)));
    }

    [Fact]
    public void A_press_survives_its_target_being_destroyed_or_throwing()
    {
        var button = Image("Button").Node.Add<UiButton>();
        button.Pressed.Add(() => throw new FormatException());
        // Runs although the handler before it threw, and removes the button while the finger is
        // still down. The rest of the drag must cause no further exception and no click.
        button.Pressed.Add(button.Node.DestroyNow);
        button.Clicked.Add(() => _heard.Add("Click"));

        Assert.Single(World.ExpectExceptions(() => World.Drag(Screen.Center, Screen.Center + new Vec2(30, 0))));
        Assert.Empty(_heard);
    }

    [Fact]
    public void What_is_hit_follows_order_groups_clips_and_scale()
    {
        var lower = Image("Lower");
        var holder = Box("Holder");
        var upper = Image("Upper", holder);
        string? Hit() => UiSystem.ElementAt(Screen.Center)?.Name;

        var group = holder.Node.Add(() => new UiGroup { Alpha = 0 });
        // A fully transparent group can still be hit; BlocksTouches is what lets a touch through.
        Assert.Equal("Upper", Hit());
        group.BlocksTouches = false;
        Assert.Equal("Lower", Hit());
        group.BlocksTouches = true;

        var lifted = lower.Node.Add(() => new UiCanvas { OverridesSorting = true, SortingOrder = 1 });
        Assert.Equal("Lower", Hit());
        // Removed again, or the raised order would go on deciding the cases below.
        lifted.DestroyNow();

        // A flat picture needs no depth, so zero along Z does no harm, while zero along X below
        // leaves no area to hit.
        upper.Node.LocalScale = new(1.3f, 1.3f, 0);
        Assert.Equal("Upper", Hit());
        upper.Node.LocalScale = new(0, 1, 1);
        Assert.Equal("Lower", Hit());
        upper.Node.LocalScale = Vec3.One;

        // The holder now starts 50 pixels right of the centre while its child is put back there,
        // so the clip cuts the child off at the tested point.
        holder.AnchoredPosition = new(150, 0);
        upper.Node.Position = Screen.Center;
        holder.Node.Add<UiClip>();
        Assert.Equal("Lower", Hit());
        Canvas.TakesTouches = false;
        Assert.Null(Hit());
    }

    [Fact]
    public void A_covering_canvas_keeps_a_touch_from_the_game_until_it_lifts()
    {
        Canvas.SwallowsTouches = true;
        var cover = Image("Cover");
        World.FingerDown(Screen.Center);
        World.FingerDown(new(10, 10), finger: 1);
        // The cover goes while finger 0 is still down. What the touch began on decides, so it
        // stays hidden from the game but remains in the raw list.
        cover.Node.SetActive(false);
        World.Step();

        Assert.Equal([1], Touches.All.Select(touch => touch.Id));
        Assert.Equal(2, Touches.Raw.Count);
    }

    private void Listen(Component part, params PointerAction[] actions)
    {
        foreach (var action in actions)
        {
            // Several actions share one trigger, and the entry names the listening part, not the
            // one that was hit.
            part.Node.GetOrAdd<UiEventTrigger>().On(action).Add(_ => _heard.Add($"{part.Name} {action}"));
        }
    }
}
