namespace Marrowvale.Game.Scene;

/// <summary>A piece behind a window. Hidden, it is shrunk and sent far away but stays in play, so it is still saved.</summary>
public class CameraClipEntity : InteractableObject
{
    private const float FarAway = 2000;

    public Vec2 m_Size;
    public Vec2 m_PhysicBodiesAffectSize;

    private bool m_AveilabilityStatus = true;
    private Vec3 m_InitialPosition;

    public override void OnCreate() => m_InitialPosition = Node.LocalPosition;

    public override void ResetState() => Show(true);

    public void SetSize(Vec2 s) => m_Size = s;

    /// <summary>Its box in the world, where it would be if it were shown.</summary>
    public Rect GetRect() => Rect.FromCenter(ShownAt, m_Size);

    public Rect GetPhysicBodiesRect() => Rect.FromCenter(ShownAt, m_PhysicBodiesAffectSize);

    public void SetEnabled(bool e)
    {
        if (e != m_AveilabilityStatus)
        {
            Show(e);
            RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }

    private Vec2 ShownAt => (Node.Parent?.ToWorld(m_InitialPosition) ?? m_InitialPosition).XY;

    private void Show(bool shown)
    {
        m_AveilabilityStatus = shown;
        Node.LocalScale = shown ? Vec3.One : Vec3.Zero;
        Node.LocalPosition = shown
            ? m_InitialPosition
            : new(m_InitialPosition.X, m_InitialPosition.Y + FarAway, FarAway);
    }
}
