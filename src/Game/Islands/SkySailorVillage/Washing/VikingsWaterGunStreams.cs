namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A gun's jets, one for each level of the machine; the level's own sprays while the gun is held.</summary>
public class VikingsWaterGunStreams : InteractableObject
{
    public Node[] m_Streams = [];
    public PhysicsBody?[] m_DynamicBodies = [];
    public int m_Level;

    /// <summary>The level in force; 0 while the gun is not held.</summary>
    protected int m_CurLevel;

    public override void Init()
    {
        base.Init();
        Refresh();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Spray(m_Level);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Spray(0);
    }

    public void SetLevel(int level)
    {
        m_Level = level;
        if (m_Pressed)
        {
            Spray(level);
        }
    }

    public virtual void Refresh()
    {
        foreach (var (i, stream) in m_Streams.Index())
        {
            StaticRunChilds<ParticleEmitter>(stream, emitter => Misc.EnableEmission(emitter, m_CurLevel == i + 1));
        }

        foreach (var (i, body) in m_DynamicBodies.Index())
        {
            body.OrNull()?.EnableBy(m_CurLevel == i + 1, this.HashKey());
        }
    }

    private void Spray(int level)
    {
        m_CurLevel = level;
        Refresh();
    }
}
