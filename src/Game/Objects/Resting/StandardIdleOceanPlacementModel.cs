/*
 * Joins the resting state to a WaterPlacementClass, which asks for frame updates in Construct and
 * gives them up in Destruct.
 */
namespace Marrowvale.Game.Objects;

/// <summary>An object bobbing on water.</summary>
public class StandardIdleOceanPlacementModel : StandardIdlePlacementModel
{
    protected readonly WaterPlacementClass m_WaterClass = new();

    public override void Construct()
    {
        StandardConstruct();
        // Takes the object's current game position as the centre of the bobbing.
        m_WaterClass.OnConstruct(this);
    }

    public override void Update() => m_WaterClass.OnUpdate(this);

    public override void InstantFinalization() => m_WaterClass.OnInstantFinalization(this);

    public override void Destruct()
    {
        base.Destruct();
        m_WaterClass.OnDestruct(this);
    }
}
