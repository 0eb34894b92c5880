using Marrowvale.Game.WorldMap;

namespace Marrowvale.Game.Runtime;

/// <summary>The map, reached by the title screen's play button.</summary>
public class MapStateFromIntro : MapStateBase
{
    private const int HomeIsland = 6;

    public override void Start()
    {
        base.Start();
        Show(true, StateOwner, GuiKeys.MapReload, GuiKeys.MapZoom);
        MapLoader.Instance.Enable(App.Instance.AllWorldNames[HomeIsland], ship: false, fromIntro: true);
    }
}
