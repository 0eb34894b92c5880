/*
 * Ties the automatic faces to the idle state: Construct starts them and Destruct stops them.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A super egg stands about and pulls faces.</summary>
public class SupperEggIdleGroundPlacementModel : StandardIdlePlacementModel
{
    private const float UprightSeconds = 0.3f;

    public override void Construct()
    {
        // Eases out any tilt or scaling left from the state before, over 0.3 seconds.
        FreshTween().LocalRotation(Vec3.Zero, UprightSeconds).LocalScale(Vec3.One, UprightSeconds).Go();
        Run<AnimalsAutoEmotions>(moods => moods.StartAuto());
        base.Construct();
    }

    public override void Destruct()
    {
        Run<AnimalsAutoEmotions>(moods => moods.StopAuto());
        base.Destruct();
    }
}
