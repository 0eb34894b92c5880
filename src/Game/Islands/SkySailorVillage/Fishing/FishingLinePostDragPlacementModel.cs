/*
 * Tests once, in Construct, what lies below the released hook. Over the ocean, Update glides there
 * and reports the landing to FishingLogic, which picks the next state; over anything else
 * GroundIdle takes over at once.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The cast: a hook let go over the ocean glides down to it, and any other goes home.</summary>
public class FishingLinePostDragPlacementModel : FishingLinePlacementModelBase
{
    private const float AboveWater = 0.2f;
    private const float LandedWithin = 0.01f;

    private Vec3 m_Position;

    public override void Construct()
    {
        base.Construct();
        var landing = FindLanding();
        var overOcean = landing.Collider?.Get<GroundSubLayer>()?.GetSubLayerType() == SubLayerType.Ocean;
        if (overOcean)
        {
            // The hook aims 0.2 above the landing point, while the positioner takes the point
            // itself.
            m_Position = landing.Position + Vec3.Up * AboveWater;
            ParentizePositioner(landing.Parent, landing.Position);
        }

        SetProcessing(true);
        m_Logic.PlayIdleAnimation();
        if (!overOcean)
        {
            m_Parent.CreatePlacementModel(FishingLineDynamicBehaviour.GroundIdle);
        }
    }

    public override void Update()
    {
        var moved = GlideTo(m_Position);
        UpdatePositioner();
        RefreshHookBodies();
        if (moved < LandedWithin)
        {
            m_Logic.OnFeltIntoWater();
        }
    }
}
