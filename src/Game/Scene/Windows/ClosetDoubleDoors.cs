namespace Marrowvale.Game.Scene;

/// <summary>Doors that narrow a closet's window to whichever halves are open.</summary>
public class ClosetDoubleDoors : DoubleDoors
{
    public Node m_LeftBottom = null!;
    public Node m_RightTop = null!;

    /// <summary>The corners on the line where the doors meet: the right half's lower one, the left half's upper one.</summary>
    public Node m_LeftAlternate = null!;
    public Node m_RightAlternate = null!;
    public CameraSetResolution? m_Resolution;
    public CameraClipContainer? m_Container;
    public Closet? m_Closet;

    public override void SetState(ClosetDoubleDoorsState state)
    {
        var (low, high) = state switch
        {
            ClosetDoubleDoorsState.Both => (m_LeftBottom, m_RightTop),
            ClosetDoubleDoorsState.Left => (m_LeftBottom, m_RightAlternate),
            ClosetDoubleDoorsState.Right => (m_LeftAlternate, m_RightTop),
            _ => (m_LeftBottom, m_LeftBottom),
        };
        m_Resolution?.SetTransforms(low, high);
        m_Container?.SetTransforms(low, high);
        m_Closet?.ButtonScrollingEnabled(state != ClosetDoubleDoorsState.None);
    }
}

/// <summary>Which of two doors are open.</summary>
public enum ClosetDoubleDoorsState
{
    Both = 0,
    Left = 1,
    Right = 2,
    None = 3,
}

/// <summary>Hears from two doors that open by themselves, and decides for what is behind them.</summary>
public class DoubleDoors : Component
{
    public bool m_LeftO;
    public bool m_RightO;

    public virtual void SetOpenedDoors(bool right, bool value)
    {
        (right ? ref m_RightO : ref m_LeftO) = value;
        SetState(
            (m_LeftO, m_RightO) switch
            {
                (true, true) => ClosetDoubleDoorsState.Both,
                (true, false) => ClosetDoubleDoorsState.Left,
                (false, true) => ClosetDoubleDoorsState.Right,
                _ => ClosetDoubleDoorsState.None,
            }
        );
    }

    public virtual void SetState(ClosetDoubleDoorsState state) { }
}

/// <summary>Doors that hide what is behind them while both are shut.</summary>
public class SimpleDoubleDoors : DoubleDoors
{
    public HideCandidates m_Candidates = null!;

    public override void SetState(ClosetDoubleDoorsState state) =>
        m_Candidates.SetState(state == ClosetDoubleDoorsState.None ? HideState.NoVisual : HideState.Normal);
}
