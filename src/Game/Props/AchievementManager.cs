namespace Marrowvale.Game.Props;

/// <summary>Celebrates, with sparkles and a sound, when the child has made or finished something.</summary>
public class AchievementManager : TrackingManagerBase
{
    public static AchievementManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <returns>Null when no source serves the type.</returns>
    public AchievementEntity? StartAchievement(Node t, AchievementType type, float delay)
    {
        if (GetSource(type) is not { } source)
        {
            return null;
        }
        var entity = new AchievementEntity(source);
        entity.Construct(t, Node, delay, source.m_TimeLength);
        StartEntity(entity);
        return entity;
    }

    public AchievementManagerSourceEntity? GetSource(AchievementType type) =>
        Array.Find(GetAll<AchievementManagerSourceEntity>(), source => source.m_Type == type);
}
