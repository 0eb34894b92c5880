namespace Marrowvale.Game.Scene;

/// <summary>Doors that hide what is behind them while both are shut.</summary>
public class SimpleDoubleDoors : DoubleDoors
{
    public HideCandidates m_Candidates = null!;

    public override void SetState(ClosetDoubleDoorsState state) =>
        m_Candidates.SetState(state == ClosetDoubleDoorsState.None ? HideState.NoVisual : HideState.Normal);
}
