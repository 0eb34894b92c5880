using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A door that moves two more things as it swings, and has something to show only while it is shut.</summary>
public class TowerDoors : Doors
{
    public OptiTwoStateAnimation m_Animation = null!;
    public OptiTwoStateAnimation m_Animation2 = null!;
    public HideCandidates? m_ShowingObjects;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        m_Animation.Play(on, silent);
        m_Animation2.Play(on, silent);
        if (silent || !on)
        {
            RefreshShowing();
        }
    }

    public override void RefreshColliders()
    {
        base.RefreshColliders();
        RefreshShowing();
    }

    private void RefreshShowing() => m_ShowingObjects?.SetState(m_On ? HideState.NoVisual : HideState.Normal);
}
