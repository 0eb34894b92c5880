/*
 * Checks the parts that draw over the game: the fader, docks that block buttons and colliders,
 * templates held under a key, and buttons that change size when pressed. A plain TestWorld is
 * enough here, and each test builds the few nodes it needs. Frames are counted exactly where the
 * code waits for some, so Step, StepBy and Run are not interchangeable.
 */
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Game.Tests.Scene;

public sealed class GuiTests : IDisposable
{
    private readonly TestWorld _world = new();

    public void Dispose() => _world.Dispose();

    [Fact]
    public void A_fade_waits_two_frames_and_acts_a_frame_after_it_is_complete()
    {
        var cover = new Node().Add(() => new MeshView { Material = new() });
        var fader = new Node().Add(() => new Fader { m_Fader = cover.Node });
        List<string> calls = [];
        fader.FadeOut(() => calls.Add("replaced"));
        // Asked for in the same frame, this replaces the fade before it, whose callback must then
        // never run.
        fader.FadeIn(() => calls.Add("covered"), false);
        _world.Step(2);
        Assert.False(fader.IsOn());

        _world.StepBy(0.3f);
        // The cover gains 1.5 per second, so 0.3 seconds give 0.45. After three such steps it is
        // complete, yet the callback is still to come.
        Assert.Equal(0.45f, cover.Material!.Colour.A, 0.001f);
        _world.StepBy(0.3f);
        _world.StepBy(0.3f);
        Assert.Empty(calls);
        _world.Step(5);
        Assert.Equal(["covered"], calls);
        Assert.Null(GlobalFader.Instance);
    }

    [Fact]
    public void A_dock_obeys_its_own_key_and_its_groups()
    {
        var manager = new Node().Add<GuiElementsManager>();
        var button = new Node().Add<UiButton>();
        var collider = new Node().Add<BoxCollider>();
        new Node().Add(() =>
            new GuiButtonBaseDock
            {
                m_Key = "A",
                m_GroupKey = "All",
                m_Button = button,
            }
        );
        new Node().Add(() => new GuiColliderBasedDock { m_Key = "B", m_Collider = collider });

        // True means blocked, and a block belongs to the owner that set it. The stranger's false
        // therefore lifts nothing, and the collider, which is in no group, is not touched.
        manager.SetElementStatus("All", "Owner", true);
        manager.SetElementStatus("All", "Stranger", false);
        Assert.Equal((false, true), (button.Interactable, collider.Enabled));
        manager.SetElementStatus("All", "Owner", false);
        manager.SetElementStatus("B", "Owner", true);
        Assert.Equal((true, false), (button.Interactable, collider.Enabled));
    }

    [Fact]
    public void A_key_holds_one_template_until_another_takes_its_place()
    {
        Catalog.AddTemplate("LargeDataTemplates/One", () => new Node { LocalPosition = Vec3.One });
        Catalog.AddTemplate("LargeDataTemplates/Two", () => new Node());
        var templates = new Node().Add<GuiTemplatesManager>();
        var parent = new Node();

        // The template itself is placed at (1, 1, 1), so zero shows that Set moves what it spawns
        // onto the parent.
        Assert.Equal(Vec3.Zero, templates.Set("Key", "One", parent)!.LocalPosition);
        // The same template under the same key spawns nothing new, which null tells the caller.
        Assert.Null(templates.Set("Key", "One", parent));
        templates.Set("Key", "Two", parent);
        // The replaced node leaves its parent only as frames go on, so the children are counted
        // after a step.
        _world.Step();
        Assert.Equal("Two", Assert.Single(parent.Children).Name);
    }

    /// <summary>
    /// A button that scales itself keeps its own size and shrinks the picture in it to 0.8. One set
    /// up by GUIComponent grows as a whole to 1.2, while the picture's own scale stays 1. One that
    /// is not interactable does not react.
    /// </summary>
    [Theory]
    [InlineData(true, true, 1, 0.8f)]
    [InlineData(false, true, 1.2f, 1)]
    [InlineData(false, false, 1, 1)]
    public void A_pressed_button_changes_size_and_comes_back(
        bool scalesItself,
        bool interactable,
        float whole,
        float art
    )
    {
        var button = new Node("Button", new Node().Add<UiCanvas>().Node).Add<UiImage>().Node;
        var picture = new Node("Art", button);
        // Fills the canvas, so a finger at the centre of the screen is sure to hit the button.
        button.UiRect.Stretch();
        new Node().Add<UiEventSystem>();
        (scalesItself ? button.Add<GuiScaleButton>() : button.Add<UiButton>()).Interactable = interactable;
        if (!scalesItself)
        {
            new Node().Add<GUIComponent>().SetUpButton(button);
        }

        _world.Step();
        _world.FingerDown(Screen.Center);
        _world.Run(0.5f);
        Assert.Equal((Vec3.One * whole, Vec3.One * art), (button.LocalScale, picture.LocalScale));
        _world.FingerUp();
        _world.Run(0.5f);
        Assert.Equal((Vec3.One, Vec3.One), (button.LocalScale, picture.LocalScale));
    }
}
