/*
 * Opens the station on m_Composition with the camera sent to m_CameraPoint, and plays a sound as a
 * touch enters or leaves.
 */
namespace Marrowvale.Game.Props;

/// <summary>The button in the world that opens a kit's station.</summary>
public class DragonHouseComposeButton : PushUpInsideDoubleImageButton
{
    public CompositorCompositionRoot m_Composition = null!;
    public Compositor m_Compositor = null!;
    public Node m_CameraPoint = null!;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        Node.PlaySound(PickSounds.Plastic);
    }

    public override void TouchExits(Vec3 mousePosition)
    {
        base.TouchExits(mousePosition);
        Node.PlaySound(PickSounds.Plastic);
    }

    /// <summary>
    /// The result is dropped: when the base StartCompositor finds a station already open, it
    /// returns false and nothing opens.
    /// </summary>
    public override void Do() => m_Compositor.StartCompositor(m_Composition, m_CameraPoint);
}
