namespace Marrowvale.Game.Scene;

/// <summary>Where along the screen's width a button is anchored.</summary>
public enum PhysicsButtonOrent
{
    Left = 0,
    Right = 1,
    Center = 2,
}

/// <summary>Keeps a button at its distance from a corner or edge of the screen while the camera moves and zooms.</summary>
public class PhysicsButtonRect : AdvancedBehaviour_Old
{
    public PhysicsButtonOrent m_LeftRightOrent;
    public bool m_Top;
    public Vec2 m_Distance;

    private float m_InitialScale;
    private Vec3 m_InitialPosition;
    private Vec3 m_LastPosition;
    private Vec2 m_SampleVector;

    public override void OnCreate()
    {
        m_InitialScale = Node.WorldScale.X;
        m_InitialPosition = Node.Position;
        CalcSampleVector();
    }

    public override void OnFirstFrame() => Refresh();

    public override void OnLateFrame() => Refresh();

    public virtual Vec3 GetPosFromCamera(Vec2 point) => CameraControll.Instance.ScreenToWorldPoint(point);

    public void CalcSampleVector() => m_SampleVector = Screen.Size * new Vec2(Anchor.Share, m_Top ? 1 : 0);

    /// <summary>While the camera rests the button is left alone, so other code may move it.</summary>
    public void Refresh()
    {
        var anchor = GetPosFromCamera(m_SampleVector);
        if (anchor != m_LastPosition)
        {
            var inward = m_Distance * new Vec2(Anchor.Inward, m_Top ? -1 : 1) * (Node.WorldScale.X / m_InitialScale);
            Node.Position = (anchor.XY + inward).WithZ(m_InitialPosition.Z);
        }
        m_LastPosition = anchor;
    }

    private (float Share, float Inward) Anchor =>
        m_LeftRightOrent switch
        {
            PhysicsButtonOrent.Left => (0, 1),
            PhysicsButtonOrent.Right => (1, -1),
            _ => (0.5f, -0.5f),
        };
}
