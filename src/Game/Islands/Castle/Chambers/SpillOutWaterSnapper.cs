/*
 * Empties a vessel shortly after it snaps to the holder whose transform name equals m_SnapName.
 * OnSnappedSilent checks the name, SpillWater checks that there is liquid, and SpillMethod waits
 * before it splashes and empties.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A vessel that empties itself with a splash when it is hung up.</summary>
public class SpillOutWaterSnapper : Snapper
{
    private const float SpillDelay = 0.3f;
    private const float SplashSeconds = 2;

    public LiquidContainerVisual m_Liquid = null!;
    public Node m_EffectPositionTransform = null!;

    /// <summary>The mark by which it hangs when it is tipped.</summary>
    public string m_SnapName = "";

    public override void ResetState()
    {
        base.ResetState();
        // Ends a spill that is still waiting, which would otherwise empty the vessel after the
        // reset.
        StopAllRoutines();
    }

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        if (snapperHolder.GetSnapperHolderTransformName() == m_SnapName)
        {
            SpillWater();
        }
    }

    public void SpillWater()
    {
        if (m_Liquid.GetLiquidFillRate() > 0)
        {
            StartRoutine(SpillMethod(SpillDelay));
        }
    }

    private IEnumerator SpillMethod(float delay)
    {
        yield return Wait.Seconds(delay);
        // The colour is read before emptying, because both the drops and the final Fill need it.
        var colour = m_Liquid.GetColor();
        var splash = ParticleManager.CreateEffect(
            ParticleType.WaterSplashEffect,
            m_EffectPositionTransform.Position,
            SplashSeconds
        );
        // Without an effect the loop has nothing to tint, but the sound and the emptying still
        // follow.
        foreach (var drops in splash?.GetAllBelow<ParticleEmitter>() ?? [])
        {
            Misc.SetStartColor(drops, colour);
        }

        Node.PlaySound(CastleSounds.WaterSplash);
        m_Liquid.Fill(0, colour, null);
    }
}
