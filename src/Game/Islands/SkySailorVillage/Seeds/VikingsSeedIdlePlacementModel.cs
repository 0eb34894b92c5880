/*
 * Decides in Construct what becomes of a resting seed. Inside the perimeter and on chicken ground
 * it is registered with GroundPath and doesn't age; elsewhere FixedUpdate runs down a random life
 * and hands over to the shrinking state. Destruct takes back the registration, so GroundPath isn't
 * left with a seed that has stopped resting.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A seed at rest: in the walking area it waits for a chick, and anywhere else it soon withers.</summary>
public class VikingsSeedIdlePlacementModel : StandardIdlePlacementModel
{
    private const float ShortestLife = 30;
    private const float LongestLife = 60;
    private const float WitheredScale = 0.05f;

    private bool m_Registered;
    private float m_Time;

    public override void Construct()
    {
        base.Construct();
        if (
            GroundPath.Instance.OrNull()?.IsInPerimeter(GetTransform().Position) == true
            && OwnDepth.IsOnChickenGround()
        )
        {
            GroundPath.Instance.RegisterSeed(m_Parent);
            m_Registered = true;
        }

        m_Time = Rng.Range(ShortestLife, LongestLife);
        SetProcessing(true);
    }

    public override void FixedUpdate()
    {
        // The flag is tested first, so a registered seed never uses up its time.
        if (m_Registered || (m_Time -= Clock.PhysicsDelta) >= 0)
        {
            return;
        }

        // The target is the seed's own position, so it shrinks where it lies.
        var inPlace = new StandardMoveShrinkDestroyPlacementModelParams(
            null,
            GetTransform().Position,
            Vec3.Zero,
            WitheredScale
        );
        m_Parent.CreatePlacementModel(PlacementStates.ShrinkDestroy, parameters: inPlace);
    }

    public override void Destruct()
    {
        base.Destruct();
        if (m_Registered)
        {
            GroundPath.Instance.OrNull()?.UnregisterSeed(m_Parent);
        }

        SetProcessing(false);
    }
}
