/*
 * Raises Clicked for a pointer click, but only while the control is usable at that moment.
 */
namespace Marrowvale.Engine.UI.Inputs;

/// <summary>A control that is tapped.</summary>
public class UiButton : UiControl, IClickListener
{
    public Signal Clicked { get; } = new();

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (IsUsable)
        {
            Clicked.Raise();
        }
    }
}
