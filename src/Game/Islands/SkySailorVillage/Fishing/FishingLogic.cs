/*
 * Links the hook's states to its holder, sounds and clips. The cast calls OnFeltIntoWater when it
 * lands, the waiting state calls CatchLoot when its delay is over, and both answer by creating the
 * next state on m_Behaviour. Whether something is snapped to the holder decides the path.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>What happens on the hook: the splash, the bite and the way it bobs.</summary>
public class FishingLogic : InteractableObject
{
    public const string IdleClip = "HookIdle";
    public const string WaveClip = "HookWave";
    public const string HookedClip = "HookAnimation";
    private const float FadeSeconds = 0.5f;
    private const float SplashSeconds = 2;

    public FishingLineDynamicBehaviour m_Behaviour = null!;
    public ObjectInstanceCreator m_Creator = null!;
    public SnapperHolder m_SnapperHolder = null!;
    public ClipPlayer m_HookAnimation = null!;

    private bool HasCatch => m_SnapperHolder.GetAnySnappedSnapper() != null;

    /// <summary>
    /// Brings a catch to full size first, so that no scale from the middle of its growth is saved.
    /// </summary>
    public override void PreSave() => m_SnapperHolder.FinishGrowing();

    public void OnFeltIntoWater()
    {
        ParticleManager.CreateEffect(ParticleType.WaterSplashEffect, m_SnapperHolder.Node.Position, SplashSeconds);
        Node.PlaySound(CastleSounds.WaterSplash);
        m_Behaviour.CreatePlacementModel(
            HasCatch ? FishingLineDynamicBehaviour.SnappedFish : FishingLineDynamicBehaviour.WaterIdle
        );
    }

    public void CatchLoot()
    {
        // One catch at a time: with the holder taken, neither the sound nor the state change
        // happens.
        if (HasCatch)
        {
            return;
        }

        m_SnapperHolder.GrowCatch(m_Creator);
        Node.PlaySound(CastleSounds.Snap);
        m_Behaviour.CreatePlacementModel(FishingLineDynamicBehaviour.SnappedFish);
    }

    public void PlayIdleAnimation() => m_HookAnimation.CrossFade(IdleClip, FadeSeconds);

    public void PlayWaveAnimation() => m_HookAnimation.CrossFade(WaveClip, FadeSeconds);

    public void PlayHookedAnimation() => m_HookAnimation.CrossFade(HookedClip + Rng.Range(1, 3), FadeSeconds);

    public Vec3 GetAnimationDisplacement() => m_HookAnimation.Node.LocalPosition;
}
