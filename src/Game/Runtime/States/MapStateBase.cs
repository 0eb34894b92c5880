using Marrowvale.Game.WorldMap;
using Marrowvale.Learning.Shell;

namespace Marrowvale.Game.Runtime;

/// <summary>The player is on the world map, wherever they came from.</summary>
public class MapStateBase : GameStateBase
{
    public const string ANALYTICS_DRAG_ZOOM_MAP = "AnalyticsDragZoom";

    private const string CleanPanel = "MapCleanPanel";

    private bool m_ToldOfDisk;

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

    /// <summary>Tells the family while there is still time to make room for the visit that the disk has refused.</summary>
    public override void Update()
    {
        if (!m_ToldOfDisk && BackgroundFiles.HasRefused)
        {
            m_ToldOfDisk = true;
            RetryNotice.Offer(TryDiskAgain);
        }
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

    private void TryDiskAgain()
    {
        BackgroundFiles.Settle();
        BackgroundFiles.Finish();
        m_ToldOfDisk = false;
    }
}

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
        base.Update();
        if (!m_IslandInit && MapStartComponent.Instance != null)
        {
            MapLoaderInit();
            m_IslandInit = true;
        }
    }

    public virtual void RateAndReview() { }

    public virtual void MapLoaderInit() => MapLoader.Instance.Enable(m_World, ship: false, fromIntro: false);
}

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

/// <summary>The map, reached by sailing an island's ship away.</summary>
public class MapStateShip(string world) : MapStateFromGameplay(world)
{
    public override void MapLoaderInit() => MapLoader.Instance.Enable(m_World, ship: true, fromIntro: false);
}
