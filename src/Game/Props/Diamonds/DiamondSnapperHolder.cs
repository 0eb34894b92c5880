namespace Marrowvale.Game.Props;

/// <summary>A holder that takes diamonds and nothing else.</summary>
public class DiamondSnapperHolder : SnapperHolder
{
    /// <summary>The diamond in its first occupied spot.</summary>
    public Diamond? HeldDiamond => GetAnySnappedSnapper()?.Get<Diamond>();

    public override bool CanSnapOnlyObjectTest(Snapper snapper) => snapper.Node.Has<Diamond>();

    /// <summary>Stars at each of the machine's markers, for a diamond that it has changed.</summary>
    private protected void Celebrate()
    {
        const float Delay = 0.5f;
        RunChildsObjectScope<AchievementMarker>(marker =>
            marker.StartAchievement(AchievementType.SimpleAchievement, Delay)
        );
    }
}
