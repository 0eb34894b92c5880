namespace Marrowvale.Game.Scene;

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
