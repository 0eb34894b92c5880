namespace Marrowvale.Game.Islands.Castle;

/// <summary>The snake in the charmer's pot, which rises to a fife and follows it with its eyes.</summary>
public class SnakeGO : InteractableObject
{
    private const float TurningMargin = 0.1f;

    public float m_EyeRadius = 0.1f;
    public Node m_Snake = null!;
    public Node m_SnakeEye1 = null!;
    public Node m_SnakeEye2 = null!;
    public StateAnimator m_Animator = null!;

    private bool m_Active;
    private bool m_Fliped;
    private Node? m_Fife;
    private bool m_IsInGui;

    private static SnakeFluteLogic? Charmers => RegisterManager.Find<SnakeFluteLogic>();

    public override void OnActivate() => Register();

    public override void OnDeactivate() => Charmers?.Unregister(this);

    public override void ResetState()
    {
        base.ResetState();
        MoveIn();
    }

    public override void OnFrame()
    {
        if (m_Active && m_Fife != null)
        {
            ProcessDirrection(m_Fife.Position);
            ProcessEyes(m_Fife.Position);
        }
    }

    public void MoveOut(Node fife) => RefreshSnakeState(fife);

    public void MoveIn() => RefreshSnakeState(null);

    public void RefreshSnakeState(Node? fife)
    {
        m_Fife = fife;
        m_Active = fife != null;
        m_Animator.SetBool("Out", m_Active);
    }

    public void Register()
    {
        if (!m_IsInGui)
        {
            Charmers?.Register(this);
        }
    }

    public void SnakeSetInGUI(bool inTray)
    {
        MoveIn();
        m_IsInGui = inTray;
        if (inTray)
        {
            Charmers?.Unregister(this);
        }
        else
        {
            Register();
        }
    }

    private void ProcessDirrection(Vec3 fife)
    {
        var beyond = m_Snake.Position.X - fife.X;
        if (MathF.Abs(beyond) > TurningMargin)
        {
            m_Fliped = beyond > 0;
            m_Snake.LocalScale = new Vec3(m_Fliped ? -1 : 1, 1, 1);
        }
    }

    private void ProcessEyes(Vec3 fife)
    {
        foreach (var pupil in (Node[])[m_SnakeEye1, m_SnakeEye2])
        {
            var gaze = (fife - pupil.Position).XY;
            pupil.LocalPosition = (m_Fliped ? gaze : gaze.WithX(-gaze.X)).LimitedTo(m_EyeRadius);
        }
    }
}
