/*
 * Bobs the hook by the wave clip's offset while a random delay runs out, then asks FishingLogic
 * for a catch, which moves the line on to SnappedFish.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The hook rides the waves until something bites.</summary>
public class FishingLineWaterPlacementModel : FishingLinePlacementModelBase
{
    private const int ShortestWait = 3;
    private const int LongestWait = 6;

    private float m_RandomDelay;

    public override void Construct()
    {
        base.Construct();
        m_RandomDelay = Rng.Range(ShortestWait, LongestWait + 1);
        SetProcessing(true);
        m_Logic.PlayWaveAnimation();
        // Finds the surface whose depth UpdatePositioner copies every frame.
        TakeDepthOfWater();
    }

    public override void Update()
    {
        CopyAnimationPosition();
        RefreshHookBodies();
        m_RandomDelay -= Clock.Delta;
        if (m_RandomDelay < 0)
        {
            m_Logic.CatchLoot();
        }

        UpdatePositioner();
    }
}
