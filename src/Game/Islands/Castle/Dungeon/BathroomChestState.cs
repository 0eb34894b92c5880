namespace Marrowvale.Game.Islands.Castle;

/// <summary>The bathroom's chest, whose holder grows and shrinks with the lid.</summary>
public class BathroomChestState : ChestState
{
    public SkryniosUnlimitedSH? m_Holder;

    public override void ToggleChestSilent(bool open, bool silent)
    {
        base.ToggleChestSilent(open, silent);
        m_Holder.OrNull()?.RefreshObjects();
    }
}
