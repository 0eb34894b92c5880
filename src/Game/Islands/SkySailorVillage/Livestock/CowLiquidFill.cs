/*
 * Turns a touch into a second of pouring. ActionDown looks up the vessels touching m_MilkBody once
 * and stores them in m_Containers, then the Fill routine raises their level frame by frame. A
 * vessel moved under the udder during the squirt gets nothing until the next touch.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The cow's udder: a touch squirts milk into every vessel that stands under it.</summary>
public class CowLiquidFill : InteractableObject
{
    public const string HintKey = "CowMilkingHint";

    private const float SearchRadius = 2;
    private const float SquirtSeconds = 1;

    public PhysicsBody m_MilkBody = null!;

    /// <summary>Liquid units a second.</summary>
    public float m_FillSpeed = 2000;

    private readonly List<LiquidContainer> m_Containers = [];

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // Ends a squirt still running, so quick touches restart the second instead of adding pours
        // together.
        StopAllRoutines();
        FindContainers();
        StartRoutine(Fill());
        Node.PlaySound(VikingSounds.CowMilk);
        RunChilds<ParticleEmitter>(squirt => squirt.Play());
    }

    private void FindContainers()
    {
        const PhysicsBodyType Vessels = PhysicsBodyType.DynamicInteraction;
        var grid = PhysicsBroadphase.Instance;
        var zone = grid.AddSimulationZone(new(m_MilkBody.Node.Position.XY, SearchRadius, Vessels));
        var touching = grid.GetCollisionsList(m_MilkBody, Vessels);
        m_Containers.Clear();
        // Several touching bodies can share one root, and Distinct keeps such a vessel from being
        // filled twice a frame.
        m_Containers.AddRange(
            touching.Select(body => body.GetRoot().Get<LiquidContainer>()).OfType<LiquidContainer>().Distinct()
        );
        if (touching.Count > 0)
        {
            HintsManager.Instance.FinalizeKey(HintKey);
        }

        grid.RemoveSimulationZone(zone);
    }

    private IEnumerator Fill()
    {
        for (var left = SquirtSeconds; left > 0; left -= Clock.Delta)
        {
            foreach (var container in m_Containers)
            {
                // The added 1 keeps the amount above zero after truncation: at 2000 a second, a
                // frame of 0.016 s pours 32 + 1 = 33 units.
                container
                    .OrNull()
                    ?.ChangeLiquidLevel(
                        (int)(m_FillSpeed * Clock.Delta) + 1,
                        null,
                        null,
                        Rgba.White,
                        ignoreDeltaForColor: false
                    );
            }

            yield return null;
        }

        m_Containers.Clear();
    }
}
