/*
 * Layers water motion over the standing state through one helper, which hears of construction and
 * destruction after the base has handled them; Update and InstantFinalization reach the helper
 * alone.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A character bobbing in deep water.</summary>
public class CharacterIdleOceanPlacementModel : CharacterIdleStandingPlacementModel
{
    protected readonly WaterPlacementClass m_WaterClass = new();

    public override void Construct()
    {
        base.Construct();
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
