/*
 * Steers simulations between bubble targets and bubble sources by the finger. Prepare comes first,
 * since the other methods only loop over the list it fills. One press then runs Begin, Follow and
 * End in that order, and Clear serves tear-down.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Lets the jet of a gun, which is no movable object, meet what can be washed.</summary>
[Transient]
public sealed class TubeReach
{
    private const float Range = 3;

    private readonly List<DynamicSimulationEntity> m_DynamicSimulations = [];

    /// <summary>
    /// Each call adds one more simulation, so a second call would double the work of a press.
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
