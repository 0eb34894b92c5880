namespace Marrowvale.Game.Islands.Castle;

/// <summary>The hole through which the bat goes back into its wall.</summary>
public class HidingBatHole : SnapperHolder
{
    public HidingBat m_BatHide = null!;

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        m_BatHide.SetBatInside(true);
    }

    /// <summary>Called by the clip of the eyes.</summary>
    public void PlayBlinkSound() => Node.PlaySound(CastleSounds.Floor1.BatBlink);
}
