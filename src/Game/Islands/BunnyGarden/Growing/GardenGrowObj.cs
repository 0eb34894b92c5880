namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A plant that bears a crop, which it is given when it is sown.</summary>
public class GardenGrowObj : InteractableObject
{
    public GardenGrowSH m_Holder = null!;

    /// <summary>One piece of the crop.</summary>
    public Template m_FlowerSeed = null!;

    public void GrowStart()
    {
        for (var free = m_Holder.m_SnapTransforms.Count - m_Holder.GetSnappedCount(); free > 0; free--)
        {
            var seed = ObjectInstanceCreator.StaticCreateObject(m_FlowerSeed, Node.Position, Quat.Identity, 1);
            m_Holder.FastSnap(seed.Get<Snapper>()!);
            seed.EnableBodies(false, GardenGrowingLC.BodyKey);
        }
    }

    public void AutoDestroy()
    {
        Get<Snapper>()?.GetSnapperHolder()?.ReleaseForced();
        SceneObjectHelper.SafeDestroyObject(Node);
    }
}

/// <summary>Holds a plant's crop; when the last piece is picked, the plant pops.</summary>
public class GardenGrowSH : SnapperHolder
{
    private const float PopSeconds = 0.15f;
    private const float PopVolume = 0.8f;

    public GardenGrowObj m_Grower = null!;
    public bool m_UseDestructEffect;

    private bool _popping;

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Node.LocalScale = Vec3.One;
        if (GetSnappedSnappers().TrueForAll(seed => seed == null || seed == snapper))
        {
            AutoDestroy();
        }
    }

    /// <summary>A plant saved in mid-pop would come back bare and shrunken, and stay so.</summary>
    public override void PreSave()
    {
        if (_popping)
        {
            m_Grower.AutoDestroy();
        }
    }

    public void AutoDestroy()
    {
        if (_popping)
        {
            return;
        }

        _popping = true;
        if (m_UseDestructEffect)
        {
            Node.PlaySound(GardensSounds.LoudPop, 0, new Volume(PopVolume));
            ParticleManager.CreateEffect(ParticleType.GARD_PlantDestruct, Node.Position, EffectSeconds);
        }

        TweenAdaptive
            .Begin(m_Grower.Node)
            .Stop()
            .LocalScale(Vec3.Zero, PopSeconds)
            .FinishMethod(m_Grower.AutoDestroy)
            .Go();
    }
}
