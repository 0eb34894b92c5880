namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Jets that drive a soap or a sponge, whose pace and reach go with the level.</summary>
public abstract class VikingsWaterStreamsWashing : VikingsWaterGunStreams
{
    /// <summary>For each level, the seconds between two patches.</summary>
    public float[] m_TimesSpeed = [];
    public float[] m_Radius = [];

    protected abstract BathTool Tool { get; }

    public override void Refresh()
    {
        base.Refresh();
        Tool.SetCenter(null);
        var i = m_CurLevel - 1;
        if (i < 0 || i >= m_TimesSpeed.Length)
        {
            return;
        }

        Tool.SetAddTime(m_TimesSpeed[i]);
        Tool.SetRadius(m_Radius[i]);
        if (m_DynamicBodies[i].OrNull() is { } jet)
        {
            Tool.SetCenter(FindInObjectScope(jet.Node, "Center"));

            // A jet that was on earlier in this stroke stopped looking for targets when it was switched off.
            jet.StartCollisionTracking(PhysicsBodyType.BubblesTarget);
        }
    }
}
