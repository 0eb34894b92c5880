/*
 * Brings a bee from inside its hive to the door, then hands it on through Interupt. The parameters
 * decide both the wait before the crawl and the kind of departure reported to the next state.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The child sends the bee out, after so many seconds.</summary>
public class BeeHomeOutPlacementModelParams(float delay) : PlacementModelBaseParams
{
    public float m_Delay = delay;
}

/// <summary>A bee crawls out to the door of its hive.</summary>
public class BeeHomeOutPlacementModel : BeePlacementModel
{
    private const float OwnDelay = 0.01f;
    private const float CrawlSeconds = 0.3f;

    private Node[] m_Track = [];

    public override void Construct()
    {
        base.Construct();
        if (this.Hive() is not { } hive)
        {
            Interupt(null);
            return;
        }
        hive.BeeHivePeekStopper();
        this.Face(right: true);
        this.Animate(AnimalSteps.IdleClip);

        var node = GetTransform();
        // Relies on the order of the hive's children: the door is child 0 and the resting place
        // child 1.
        m_Track = SceneObjectHelper.GetChildTransforms(hive.Node)!;
        // Placed inside first and then hung under the door, so that the slide to local zero covers
        // the way between them.
        node.SetParent(m_Track[BeeHome.Inside]);
        node.LocalPosition = Vec3.Zero;
        node.SetParent(m_Track[BeeHome.Entrance]);

        var rush = m_Parameters as BeeHomeOutPlacementModelParams;
        FreshTween()
            .Delay(rush?.m_Delay ?? OwnDelay)
            .LocalPosition(Vec3.Zero, CrawlSeconds)
            .LocalRotation(Vec3.Zero, CrawlSeconds)
            .FinishMethod(() => Interupt(rush is null ? new BeeHomeOutModelParams() : new BeeHomeOutRushModelParams()))
            .Go();
        this.SetReachable(false);
    }

    public override void Destruct()
    {
        base.Destruct();
        // The resting state makes the bee unreachable and leaves it so; it can be reached again
        // once this state ends.
        this.SetReachable(true);
        this.Animate(AnimalSteps.RunClip);
    }
}
