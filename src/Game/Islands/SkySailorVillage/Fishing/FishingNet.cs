/*
 * Lowers a net at a tap and adds catches on a timer until the holder has no free spot, then raises
 * it. OnPhysicsStep drives CatchLoot while m_On holds, and OnFinish(false) ends the round. Bodies
 * in the spots are disabled from the tap until then.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A net that dips at a tap, fills with catches and comes up again.</summary>
public class FishingNet : Simple2StateAnimation
{
    private const float FirstCatchSeconds = 1.8f;
    private const float NextCatchSeconds = 0.5f;
    private const float SplashDelay = 0.5f;

    public SnapperHolder m_SnapperHolder = null!;
    public ObjectInstanceCreator m_Creator = null!;

    /// <summary>
    /// Covers the rise as well as the time below, so a tap on a net still coming up is ignored.
    /// </summary>
    private bool m_IsWorking;
    private float m_Time;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        if (m_IsWorking)
        {
            return;
        }

        m_IsWorking = true;
        SetOn(true);
        EnableFishPhysics(false);
        m_Time = FirstCatchSeconds;
        Node.PlaySound(VikingSounds.FishingNetRattle);
        Node.PlaySound(CastleSounds.WaterSplashStronger, SplashDelay);
        base.ActionDown(mousePosition, index);
    }

    // After a change of floor the net is up without the end of its rise ever being reported.
    public override void OnActivate()
    {
        base.OnActivate();
        if (m_IsWorking)
        {
            // Only false ends the round, so a net that is still down goes on catching.
            OnFinish(m_On);
        }
    }

    public override void PreSave() => m_SnapperHolder.FinishGrowing();

    public override void PostLoad()
    {
        base.PostLoad();
        m_IsWorking = m_On;
        EnableFishPhysics(!m_On);
    }

    public override void OnPhysicsStep()
    {
        // Catches come after 1.8 seconds, then every 0.5; the first try after the last free spot
        // is filled raises the net.
        if (m_On && (m_Time -= Clock.Delta) <= 0)
        {
            CatchLoot();
            m_Time = NextCatchSeconds;
        }
    }

    public override void OnFinish(bool on)
    {
        base.OnFinish(on);
        if (!on)
        {
            EnableFishPhysics(true);
            m_IsWorking = false;
        }
    }

    public void CatchLoot()
    {
        if (m_SnapperHolder.GetFreeSpotIndex(null) < 0)
        {
            SetOn(false);
            Node.PlaySound(VikingSounds.FishingNetRattle);
            return;
        }

        var spot = m_SnapperHolder.GrowCatch(m_Creator).Parent!;
        spot.LocalAngles = new(0, 0, Rng.Range(0f, 360f));
        // Repeated because the new catch was not there when the tap disabled the others.
        EnableFishPhysics(false);
    }

    public void EnableFishPhysics(bool e)
    {
        foreach (var spot in m_SnapperHolder.GetSnapTransforms())
        {
            StaticRunChilds<PhysicsBody>(
                spot,
                body =>
                {
                    // Both directions use the same key, so enabling takes back the net's own
                    // disabling.
                    body.EnableBy(e, this.HashKey());
                    body.Refresh();
                }
            );
        }
    }
}
