namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>What sprinkler, rain cloud and endless can share: at a steady beat, all that stands in their water gets some.</summary>
public abstract class Waterer : InteractableObject
{
    public static readonly Rgba WaterColour = new(0.3f, 0.77f, 0.94f, 1);

    /// <summary>With <see cref="m_SpeedMax"/>, the range of one helping, in thousandths of a unit.</summary>
    public int m_SpeedMin = 10;
    public int m_SpeedMax = 100;

    /// <summary>Physics steps from one helping to the next.</summary>
    public int m_Frame = 5;
    public PhysicsBody m_WateringPhysicsBody = null!;

    private readonly HashSet<LiquidContainer> m_FoundTargets = [];

    protected bool IsOnBeat => AdvancedTime.Instance.m_FixedFrame % m_Frame == 0;

    protected virtual bool Waters(LiquidContainer container) =>
        container.Parameters.m_CanTakeFrom.Contains(LiquidContainerType.FoodBigContainer);

    protected void Water()
    {
        m_FoundTargets.Clear();
        var grid = PhysicsBroadphase.Instance;
        foreach (var body in grid.GetCollisionsList(m_WateringPhysicsBody, PhysicsBodyType.DynamicInteraction))
        {
            if (body.GetRoot().Get<LiquidContainer>() is { } container && Waters(container))
            {
                m_FoundTargets.Add(container);
            }
        }

        foreach (var container in m_FoundTargets)
        {
            container.ChangeLiquidLevel(Rng.Range(m_SpeedMin, m_SpeedMax), null, null, WaterColour, false);
        }
    }
}
