using Marrowvale.Game.WorldMap;

namespace Marrowvale.Game.Runtime;

/// <summary>The player is on the world map, wherever they came from.</summary>
public class MapStateBase : GameStateBase
{
    public const string ANALYTICS_DRAG_ZOOM_MAP = "AnalyticsDragZoom";

    private const string CleanPanel = "MapCleanPanel";

    /// <summary>Offers the reset button only while there is something to reset.</summary>
    public static void RefreshReloadButton() =>
        Show(SaveLoadRoutineBase.HasSaves(), "ReloadingPossible", GuiKeys.MapReload);

    /// <summary>Clears away an island that is still loaded under the map.</summary>
    public static void DropIsland()
    {
        if (World.Instance.GetWorld() != "")
        {
            World.Instance.SetWorld("");
            SaveLoadRoutineBase.CleanWorld();
        }
    }

    public override void Start()
    {
        SetGui(true);
        Show(true, StateOwner, GuiKeys.XMassGifts);
        Show(true, "MapShip", GuiKeys.MapReload);
        SetGuiElementsVisible(true, StateOwner);
        GuiTemplatesManager.Instance.Set(CleanPanel, CleanPanel, CleanPanel);
        RefreshReloadButton();
        IngameAudio.Instance.StartVolume();
    }

    public override void Destroy()
    {
        MapLoader.Instance.DisableDelayed();
        SetGuiElementsVisible(false, StateOwner);
        GuiTemplatesManager.Instance.UnSet(CleanPanel);
        SetGui(false);
    }

    public override void SetGuiElementsVisible(bool visible, string owner)
    {
        base.SetGuiElementsVisible(visible, owner);
        Show(visible, owner, GuiKeys.MapReload, GuiKeys.MapHome, GuiKeys.MapZoom);
    }

    public override void OnBackButton()
    {
        if (MapStartComponent.Instance != null && MapStartComponent.Instance.OnBackButton())
        {
            return;
        }

        base.OnBackButton();
        MapLoader.Instance.StopAudio();
        DropIsland();
        SetState(new IntroState(GameStateAnimationValue.BackInAnimation));
        IngameAudio.Instance.StopVolume();
    }

    public void OnLevel(int index, int floor, float side, bool ship)
    {
        SetGuiElementsVisible(false, StateOwner);
        IngameAudio.Instance.StopVolume();
        Fader.Instance.FadeIn(
            () => SetState(new GamePlayState(App.Instance.AllWorldNames[index], floor, side, ship)),
            true
        );
    }

    public void OnReload() => MapCleanDialog.Instance.ShowDialog(true);
}
