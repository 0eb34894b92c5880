/*
 * Lays the pistol down where it is, or at a saved place, and writes that place out as JSON.
 * Construct and ApplyState both go through LieAt, so the static position and the depth order
 * agree.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The pistol at rest, in a place that is saved.</summary>
public class PistolIdlePlacementModel : PlacementModelBase
{
    private StaticPosition Rest => m_Parent.Get<StaticPosition>()!;

    private DynamicPosition Depth => m_Parent.Get<DynamicPosition>()!;

    public override void Construct() => LieAt(GetTransform().Position);

    public override string GetState() => RecordJson.Write(new Vector3MicroSaveData { ValueV = Rest.GetGamePosition() });

    public override void ApplyState(string state)
    {
        LieAt(RecordJson.Read<Vector3MicroSaveData>(state).ValueV);
        RunChilds<PhysicsBody>(body => body.Refresh());
    }

    private void LieAt(Vec3 place)
    {
        // Leaves the ordering before the place changes and joins it afterwards, so that it is
        // registered at the new place.
        Depth.UnregisterFromOrdering();
        Rest.SetGamePosition(place);
        Depth.RegisterToOrdering(leviathating: true);
    }
}
