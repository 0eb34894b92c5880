namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The fruit that a tree bears, each at a place of its own in the crown.</summary>
public class GardenTreeFruitsSH : GardenTreeNesterSH
{
    private const float MostTilt = 35;

    /// <summary>Its bodies are the areas in which fruit may grow.</summary>
    public Node m_SHPhysicsBodies = null!;
    public float m_FruitSpacing = 0.5f;
    public SoundType[] m_GrowSound = Variants.SproutSounds;
    public float m_RotationAdd;

    public override void Snap(Snapper snapper)
    {
        if (FreeSpotFor(snapper) is not { } spot)
        {
            return;
        }

        snapper.Node.Position = spot.Position = GetRandomPosition();
        spot.LocalAngles = new(0, 0, Rng.Range(-MostTilt, MostTilt) + m_RotationAdd);
        spot.LocalScale = Vec3.One;
        Node.PlayOneOf(m_GrowSound);
        ParticleManager.CreateEffect(ParticleType.GARD_FruitAppear, spot.Position, EffectSeconds);
        Hang(snapper, spot);
    }

    public Vec3 GetRandomPosition()
    {
        var areas = m_SHPhysicsBodies.GetAllBelow<PhysicsBody>();

        // The crown may have swung since they were last looked at.
        Array.ForEach(areas, area => area.Refresh());
        return Roomiest(_ => areas[Rng.Range(0, 1000) % areas.Length].GetRandomPoint(), m_FruitSpacing, Vec2.Zero);
    }
}
