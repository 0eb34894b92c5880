namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A butterfly flutters about its home until it is touched.</summary>
public class ButterflyAutoFlyPlacementModel : AroundPointPlacementModel
{
    /// <summary>Without its depth, which is that of a drag: in front of the tray.</summary>
    protected override Vec2 Home => ((ButterflyBehaviourModel)m_Parent).GetHomePosition().XY;

    protected override float Radius => 0.7f;

    protected override ZigZagMotion Lazy => new(Speed: 0.01f, Limit: 0.08f, Dump: 0.53f);

    protected override ZigZagMotion Brisk => new(Speed: 0.02f, Limit: 0.08f, Dump: 0.6f);

    public override void Construct()
    {
        ZigZagConstruct();
        m_Time = float.MaxValue;
    }

    public override float GetTimeZig() => Rng.Range(0.3f, 1f);
}
