namespace Marrowvale.Game.Islands.Castle;

/// <summary>The music box's lid, with which its top instrument rises and sinks.</summary>
public class MusicBoxChestState : ChestState
{
    public MusicBoxSnapperHolder m_Holder = null!;

    public override void ToggleChestSilent(bool open, bool silent)
    {
        base.ToggleChestSilent(open, silent);
        m_Holder.ReShowInstrument();
    }
}
