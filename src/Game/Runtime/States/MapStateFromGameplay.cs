using Marrowvale.Game.WorldMap;

namespace Marrowvale.Game.Runtime;

/// <summary>The map, reached from an island by the map button or the back key.</summary>
public class MapStateFromGameplay(string world) : MapStateBase
{
    protected readonly string m_World = world;

    private bool m_IslandInit;

    public override void Start()
    {
        Intro.Instance.OrNull()?.Disable(true);
        base.Start();
    }

    public override void Update()
    {
        if (!m_IslandInit && MapStartComponent.Instance != null)
        {
            MapLoaderInit();
            m_IslandInit = true;
        }
    }

    public virtual void RateAndReview() { }

    public virtual void MapLoaderInit() => MapLoader.Instance.Enable(m_World, ship: false, fromIntro: false);
}
