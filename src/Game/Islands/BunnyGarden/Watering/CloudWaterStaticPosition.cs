namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The saved place of the rain cloud, which keeps one depth whatever it passes over.</summary>
public class CloudWaterStaticPosition : FliesStaticPosition
{
    public float m_Z;

    /// <summary>Others learn where they stand by joining the order; without this the cloud would be at the origin.</summary>
    public override void Init()
    {
        base.Init();
        SetGamePosition(Node.Position);
    }

    public override void RegisterToOrdering(bool leviathating = false) { }

    public override void UnregisterFromOrdering() { }

    public override void SetRenderPosition(Vec3 p) => base.SetRenderPosition(p.WithZ(m_Z));
}
