namespace Marrowvale.Game.Scene;

/// <summary>Hides the pieces of a prop that lie outside its window, so that they can be neither seen nor touched.</summary>
public class CameraClipContainer : InteractableObject
{
    public Node m_LeftBottom = null!;
    public Node m_RightTop = null!;

    private readonly List<CameraClipEntity> m_Entities = [];
    private Rect m_Rect;

    public override void Init()
    {
        RunChilds<CameraClipEntity>(m_Entities.Add);
        SetTransforms(m_LeftBottom, m_RightTop);
    }

    public override void PostLoad() => Refresh();

    /// <summary>The same node for both corners shuts the window.</summary>
    public void SetTransforms(Node l, Node r)
    {
        m_LeftBottom = l;
        m_RightTop = r;
        CalcRect();
        Refresh();
    }

    public void CalcRect() => m_Rect = Rect.FromCorners(m_LeftBottom.Position.XY, m_RightTop.Position.XY);

    public void Refresh()
    {
        foreach (var entity in m_Entities)
        {
            entity.SetEnabled(m_LeftBottom != m_RightTop && m_Rect.Overlaps(entity.GetRect()));
        }
    }
}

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
