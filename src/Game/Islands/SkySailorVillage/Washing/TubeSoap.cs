/*
 * Ties a soap and a sponge to the press that works a gun, so that each can meet washable things
 * around the finger. TubeSoap and TubeSponge each own a TubeReach and hand it their touch events
 * after the base class has had them. Creation fills the reach, a press begins it, each stay moves
 * it, release stops it and tear-down clears it.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The soap in a gun's jet.</summary>
public class TubeSoap : Soap
{
    private readonly TubeReach m_Reach = new();

    public override void OnCreate()
    {
        base.OnCreate();
        // Must run before the first press, as Begin does nothing while the list is empty.
        m_Reach.Prepare();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Reach.Begin(mousePosition.XY, Node);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        // Gets the same node as Begin did, so that the stop names the gun that the start named.
        m_Reach.End(mousePosition.XY, Node);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        m_Reach.Follow(mousePosition.XY);
    }

    public override void OnTearDown() => m_Reach.Clear();
}

/// <summary>Lets the jet of a gun, which is no movable object, meet what can be washed.</summary>
[Transient]
public sealed class TubeReach
{
    private const float Range = 3;

    private readonly List<DynamicSimulationEntity> m_DynamicSimulations = [];

    /// <summary>
    /// Adds to the list and does not replace it, so it belongs in OnCreate and not in ActionDown,
    /// where each press would leave one more simulation behind.
    /// </summary>
    public void Prepare() =>
        m_DynamicSimulations.Add(
            new(PhysicsBodyType.BubblesTarget, PhysicsBodyType.BubblesSource, onlySelfTracking: false, Range)
        );

    public void Begin(Vec2 finger, Node gun) =>
        m_DynamicSimulations.ForEach(simulation => simulation.Create(finger, gun));

    public void Follow(Vec2 finger)
    {
        foreach (var simulation in m_DynamicSimulations)
        {
            simulation.Update(finger);
        }
    }

    public void End(Vec2 finger, Node gun) => m_DynamicSimulations.ForEach(simulation => simulation.Stop(finger, gun));

    public void Clear() => m_DynamicSimulations.ForEach(simulation => simulation.Clear());
}

/// <summary>The rinse in a gun's jet.</summary>
public class TubeSponge : Sponge
{
    private readonly TubeReach m_Reach = new();

    public override void OnCreate()
    {
        base.OnCreate();
        m_Reach.Prepare();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Reach.Begin(mousePosition.XY, Node);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Reach.End(mousePosition.XY, Node);
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        m_Reach.Follow(mousePosition.XY);
    }

    public override void OnTearDown() => m_Reach.Clear();
}
