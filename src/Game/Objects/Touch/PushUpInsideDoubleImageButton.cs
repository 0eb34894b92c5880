/*
 * Shows one of two optional pictures by following the enter and exit calls of the base button,
 * which also come when a held finger slides off or back on.
 */
namespace Marrowvale.Game.Objects;

/// <summary>A push button with one picture at rest and another under the finger.</summary>
public class PushUpInsideDoubleImageButton : PushUpInsideInteractable
{
    public Node? m_IdleTransform;
    public Node? m_PressedTransform;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        ShowImage(pressed: true);
    }

    public override void TouchExits(Vec3 mousePosition)
    {
        base.TouchExits(mousePosition);
        ShowImage(pressed: false);
    }

    public override void ResetState()
    {
        base.ResetState();
        // The base reset does not go through TouchExits, so the resting picture is restored here.
        ShowImage(pressed: false);
    }

    private void ShowImage(bool pressed)
    {
        m_PressedTransform.OrNull()?.SetActive(pressed);
        m_IdleTransform.OrNull()?.SetActive(!pressed);
    }
}
