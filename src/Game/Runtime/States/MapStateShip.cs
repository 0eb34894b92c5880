using Marrowvale.Game.WorldMap;

namespace Marrowvale.Game.Runtime;

/// <summary>The map, reached by sailing an island's ship away.</summary>
public class MapStateShip(string world) : MapStateFromGameplay(world)
{
    public override void MapLoaderInit() => MapLoader.Instance.Enable(m_World, ship: true, fromIntro: false);
}
