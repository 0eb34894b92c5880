namespace Marrowvale.Game.Islands.Castle;

/// <summary>The inside of a chest, whose contents grow and shrink with the lid.</summary>
public class SkryniosUnlimitedSH : UnlimitedAnySnapperHolder
{
    private const float SecondsToGrow = 0.3f;
    private const float SecondsToShrink = 1;

    public ChestState m_ChestState = null!;

    public void RefreshObjects()
    {
        var (scale, seconds) = m_ChestState.IsOpen() ? (Vec3.One, SecondsToGrow) : (Vec3.Zero, SecondsToShrink);
        TweenAdaptive.Begin(Node).Stop().LocalScale(scale, seconds).Go();
    }
}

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
