/*
 * Drives a cart that is already in the scene through the node held in m_Transform, while the
 * runner itself lasts for one run. SetTransform has to come first, since the other calls work on
 * that node. MoveStart then makes the cart touchable, and MoveEnd hides it and removes the runner.
 */
namespace Marrowvale.Game.Props;

/// <summary>Takes a cart along its track. Between runs the cart can be neither seen nor touched.</summary>
public class TrackRunnersCarierObject : TrackRunner
{
    private const string BodiesKey = "Track";
    private const float InFrontOfTrack = 0.1f;

    private Node m_Transform = null!;

    public static void Hide(Node cart)
    {
        cart.LocalScale = Vec3.Zero;
        SetTouchable(cart, false);
    }

    public void SetTransform(Node t) => SetTouchable(m_Transform = t, false);

    public override void MoveStart() => SetTouchable(m_Transform, true);

    public override void MoveEnd()
    {
        Hide(m_Transform);
        m_Runners.Unregister(this);
        Destroy();
    }

    /// <summary>
    /// The angles are not applied; the call serves only to refresh the cart's bodies.
    /// </summary>
    public override void PassRotation(Vec3 angles) => StaticRunChilds<PhysicsBody>(m_Transform, body => body.Refresh());

    /// <summary>
    /// Y is made positive, so a scale flipped in Y cannot turn the cart upside down.
    /// </summary>
    public override void PassScale(Vec3 scale) => m_Transform.LocalScale = scale.WithY(MathF.Abs(scale.Y));

    public override void PassPosition(Vec3 position) =>
        m_Transform.Position = position.WithZ(position.Z - InFrontOfTrack);

    public override void PassOrentation(int view) { }

    private static void SetTouchable(Node cart, bool touchable) => cart.EnableBodies(touchable, BodiesKey);
}
