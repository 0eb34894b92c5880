namespace Marrowvale.Game.Islands.Castle;

/// <summary>The well's crank: the bucket goes down, and comes up with water and whatever last fell in.</summary>
public class Well : CastleGate
{
    private const float SplashSeconds = 2;
    private static readonly Vec3 SplashOffset = new(0, -1, -10);

    public Rgba m_WaterColor;
    public WellSnapperHolderAnything m_AnySnapper = null!;

    /// <summary>The hook.</summary>
    public SnapperHolder m_ContainerSnapper = null!;
    public Node m_PositionStart = null!;

    /// <summary>Out of reach while the offset is below <see cref="m_AnimationSwitchValue"/>.</summary>
    public List<Node> m_HidableObjects = [];
    public float m_AnimationSwitchValue;

    public override void ApplyState(StateMicroSaveData data)
    {
        base.ApplyState(data);
        HideShowObjectsPhysicsBodies(m_Values.Offset);
    }

    public override void ProcessAnimation(float value)
    {
        var wasUp = IsUp(m_Values.Offset);
        base.ProcessAnimation(value);
        if (IsUp(m_Values.Offset) != wasUp)
        {
            HideShowObjectsPhysicsBodies(m_Values.Offset);
        }
    }

    public override void AnimationEnd()
    {
        if (m_Values.Dir == -1 && HangingBucket() is { } bucket)
        {
            FishOut(bucket.Get<KibirasSnapperHolder>()!);
            bucket.Run<LiquidContainer>(water => water.Fill(LiquidContainer.Full, m_WaterColor, null));
            var surface = m_PositionStart.Position + SplashOffset;
            ParticleManager.CreateEffect(ParticleType.WaterSplashEffect, surface, SplashSeconds);
        }
        base.AnimationEnd();
    }

    public void HideShowObjectsPhysicsBodies(float value) =>
        m_HidableObjects.ForEach(hidable => this.EnableBodiesBelow(hidable, IsUp(value)));

    private bool IsUp(float offset) => offset >= m_AnimationSwitchValue;

    private ObjectBase? HangingBucket() =>
        m_ContainerSnapper.GetSnappedSnappers().LastOrDefault(snapper => snapper != null)?.GetParentObject();

    private void FishOut(KibirasSnapperHolder bucket)
    {
        if (bucket.GetFreeSpotIndex(null) != SnapperHolder.NoSpot && m_AnySnapper.GetBucketObject() is { } found)
        {
            bucket.SnapNoEffects(found.Get<Snapper>()!);
            HideShowObjectsPhysicsBodies(m_Values.Offset);
        }
    }
}
