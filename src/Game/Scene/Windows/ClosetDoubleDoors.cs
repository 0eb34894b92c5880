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
