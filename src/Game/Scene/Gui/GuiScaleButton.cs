/*
 * Hooks a press and a release to the node's event trigger on the first frame: the press clicks and
 * shrinks the first child to 0.8, the release brings it back to 1. The signals stay in a list, so
 * that teardown can empty them and the trigger no longer calls the button.
 */
namespace Marrowvale.Game.Scene;

/// <summary>A screen button whose artwork, its first child, shrinks with a click while it is pressed.</summary>
public class GuiScaleButton : UiButton
{
    private const float PressedSize = 0.8f;
    private const float ScaleTime = 0.1f;

    private readonly List<Signal<PointerEvent>> m_Triggers = [];

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        var trigger = Node.GetOrAdd<UiEventTrigger>();
        AddEventTrigger(trigger, Shrink, PointerAction.Down);
        AddEventTrigger(trigger, () => ScaleUp(1), PointerAction.Up);
    }

    public override void OnTearDown() => m_Triggers.Unhook();

    public void AddEventTrigger(UiEventTrigger trigger, Action action, PointerAction triggerType) =>
        m_Triggers.Hook(trigger, action, triggerType);

    public void ScaleUp(float target) =>
        TweenAdaptive.Begin(Node.Children[0]).LocalScale(Vec3.One * target, ScaleTime, fastFlips: true).Go();

    public void OnDown() { }

    private void Shrink()
    {
        GuiSounds.Click(Node);
        ScaleUp(PressedSize);
    }
}
