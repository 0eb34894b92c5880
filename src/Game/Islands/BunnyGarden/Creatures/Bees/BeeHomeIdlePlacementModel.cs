/*
 * Rests a bee in the hive and decides when it leaves. Construct turns time spent on flowers into
 * one run of honey, and FixedUpdate rolls the dice after each rest of 4 to 10 seconds. Both the
 * bee's own wish and a finger on the hive leave through Interupt.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A bee hands over its honey and rests in the hive, until it feels like going out.</summary>
public class BeeHomeIdlePlacementModel : BeePlacementModel
{
    private const int RestlessUpTo = 249;
    private const int AimlessUpTo = 99;

    private float m_Time;

    public override void Construct()
    {
        base.Construct();
        this.Animate(AnimalSteps.IdleClip);
        var bee = this.Bee()!;
        if (bee.GetFlowerTime() > 0)
        {
            bee.GetHome()?.IncreaseHoney();
        }
        bee.ToggleBuzzSound(false);
        // Must follow the check above, which needs the old time. A cleared time also makes the bee
        // thirsty again for its next flight.
        bee.ClearFlowerTime();
        m_Time = RestSeconds();
        SetProcessing(true);
        this.SetReachable(false);
    }

    public override void FixedUpdate()
    {
        m_Time -= Clock.PhysicsDelta;
        if (m_Time >= 0)
        {
            return;
        }
        if (WantsOut())
        {
            Interupt(null);
        }
        m_Time = RestSeconds();
    }

    /// <summary>
    /// Null parameters mean the bee goes by itself; BeeRushComponent passes its own to drive it
    /// out.
    /// </summary>
    public override void Interupt(PlacementModelBaseParams? parameters) =>
        m_Parent.CreatePlacementModel(AnimalStates.HomeOut, "", parameters);

    public override void Destruct()
    {
        base.Destruct();
        SetProcessing(false);
        this.Animate(AnimalSteps.RunClip);
    }

    private static float RestSeconds() => Rng.Range(4f, 10f);

    /// <summary>
    /// About one roll in four succeeds while a flower is free. Otherwise a second roll cuts that to
    /// about one in forty.
    /// </summary>
    private static bool WantsOut() =>
        Rng.Range(0, 1000) <= RestlessUpTo
        && (RegisterManager.Find<FlowersRegistrator>()?.HasFreeFlowers() == true || Rng.Range(0, 1000) <= AimlessUpTo);
}
