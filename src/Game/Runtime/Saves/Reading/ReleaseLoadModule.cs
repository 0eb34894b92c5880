namespace Marrowvale.Game.Runtime;

/// <summary>Loads an island as the child left it.</summary>
public class ReleaseLoadModule(string world) : FullLoadModule
{
    private readonly string m_World = world;

    public override LoadResult Load() => Load(Store.Load(SaveKeys.Island(m_World)));
}
