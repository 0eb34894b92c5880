/*
 * Saves a swarm's game position as a vector and restores it, ignoring saved data of another type.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The depth and the saved place of a swarm.</summary>
public class FliesStaticPosition : StaticPosition
{
    public override void Init() => RegisterToOrdering(false);

    public override void ResetState() { }

    public override StateMicroSaveData? GetState() => new Vector3MicroSaveData { ValueV = GetGamePosition() };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is Vector3MicroSaveData saved)
        {
            SetGamePosition(saved.ValueV);
            // Comes after the move, so that the bodies refresh at the restored place.
            RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }
}
