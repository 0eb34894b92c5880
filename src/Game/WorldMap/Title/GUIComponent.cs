/*
 * Gives buttons their press feedback. SetUpButton hooks pointer down and up on a node, and both
 * lead through Answer to ScaleUp, which tweens the node's size. The hooks gather in m_Triggers, so
 * that OnTearDown can release them together.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>A screen whose buttons swell and click under the finger.</summary>
public class GUIComponent : AdvancedBehaviour_Old
{
    private const float PressedSize = 1.2f;
    private const float ScaleTime = 0.3f;

    private readonly List<Signal<PointerEvent>> m_Triggers = [];

    public override void OnTearDown() => m_Triggers.Unhook();

    public void SetUpButton(Component target) => SetUpButton(target.Node);

    public void SetUpButton(Node target)
    {
        var trigger = target.GetOrAdd<UiEventTrigger>();
        AddEventTrigger(trigger, () => Answer(target, pressed: true), PointerAction.Down);
        AddEventTrigger(trigger, () => Answer(target, pressed: false), PointerAction.Up);
    }

    public void AddEventTrigger(UiEventTrigger trigger, Action action, PointerAction type) =>
        m_Triggers.Hook(trigger, action, type);

    public void ScaleUp(Node obj, float target)
    {
        var tween = obj.GetOrAdd<TweenLocalScale>();
        tween.duration = ScaleTime;
        // Starting from the present scale lets a release in mid-swell shrink from there without a
        // jump.
        tween.m_From = obj.LocalScale;
        tween.m_To = Vec3.One * target;
        tween.Reset();
        tween.Play(true);
    }

    public void Offset(Node parent, Node obj)
    {
        parent.UiRect.Stretch();
        obj.UiRect.Stretch();
    }

    private void Answer(Node target, bool pressed)
    {
        // A node without a UiButton, or with one that is not interactable, neither clicks nor
        // changes size.
        if (target.Get<UiButton>() is not { Interactable: true })
        {
            return;
        }

        if (pressed)
        {
            GuiSounds.Click();
        }

        // Release goes to a scale of 1, not to the size before the press, so buttons should rest
        // at 1.
        ScaleUp(target, pressed ? PressedSize : 1);
    }
}
