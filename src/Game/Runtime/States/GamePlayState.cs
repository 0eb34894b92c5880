using Marrowvale.Game.WorldMap;
using Marrowvale.Learning.Shell;

namespace Marrowvale.Game.Runtime;

/// <summary>The player is on an island: loads it with its save, saves it, and leads back to the map.</summary>
/// <param name="worldName">One of <see cref="App.AllWorldNames"/>.</param>
/// <param name="floor">The floor to show; if negative, the camera stays where the save has it.</param>
/// <param name="side">The camera's x on that floor.</param>
/// <param name="ship">Whether the island's ship sails in.</param>
public class GamePlayState(string worldName, int floor, float side, bool ship) : GameStateBase
{
    private const string StickerBookTemplate = "StickerBook";

    private static readonly Vec3 StickerBookPlace = new(-500, 500, 0);

    private readonly int m_Floor = floor;
    private readonly float m_X = side;
    private int m_LastSavedFrame = -1;
    private WorldAsyncResult? m_Result;

    public GamePlayState(string worldName)
        : this(worldName, int.MinValue, int.MinValue, false) { }

    public string m_WorldName { get; } = worldName;
    public bool m_Ship { get; } = ship;

    /// <summary>True until the island stands with its save applied.</summary>
    public bool IsLoading => m_Result is not null;

    private static bool IsCoveredByLearning =>
        BrindleUI.uienabled && GamePlayDeepLink.Instance.OrNull()?.gameDeepLinkActivated != true;

    private string SceneName => App.TruncateIfNeededName(m_WorldName);

    public override void Start()
    {
        GuiTemplatesManager.Instance.UnSet(GuiTemplatesManager.IntroKey);
        GuiTemplatesManager.Instance.UnSet(GuiTemplatesManager.MapKey);
        MapLoader.SetDrawn(false);
        SaveLoadRoutineBase.FreeUpMemory();
        InputProcess.Instance.EnableInputs(true);
        SetGuiCamera(true);
        if (World.Instance.GetWorld() == m_WorldName)
        {
            PostLoad();
        }
        else
        {
            StartLoading();
        }

        SetGuiElementsVisible(true, StateOwner);
    }

    public override void Update()
    {
        if (m_Result?.IsFinished() != true)
        {
            return;
        }

        if (m_Result.HasFailed())
        {
            Log.Error("The island could not be built: " + m_WorldName);
            SetState(new MapStateFromGameplay(m_WorldName));
            Fader.Instance.FadeOut(null);
            return;
        }

        // A save finds its props and parents only among active nodes that have had their first frame.
        if (DestinationManager.Instance.OrNull()?.m_GameWorldRoot is { IsActiveSelf: false } root)
        {
            root.SetActive(true);
            return;
        }

        CreateStickerBook();
        Log.Info("Load new world: " + m_WorldName);
        new SinglePlayerRoutine(SceneName).Load();
        m_Result = null;
        Log.Info("Postload for world: " + m_WorldName);
        PostLoad();
        Log.Info("Postload for world: " + m_WorldName + " finished");
    }

    public void PostLoad()
    {
        IngameAudio.Instance.ConstructVolume();
        DestinationManager.Instance.m_GameWorldRoot.SetActive(true);
        CameraControll.Instance.Enable();
        if (m_Floor >= 0)
        {
            CameraControll.Instance.SwitchFloor(m_Floor, m_X, true);
        }

        GameButtonsAnimator.Instance.OrNull()?.Refresh();
        m_Parent.OrNull()?.StartRoutine(Reveal());
        if (m_Ship)
        {
            DestinationManager.Instance.m_Ship.Get<ShipMoving>()?.InitialSaleIn();
        }
        InputProcess.Instance.EnableInputs(true);
    }

    public override void AutoSave()
    {
        var frame = AdvancedTime.Instance.m_Frame;

        // An island that has not had its save yet is empty, and must not take that save's place.
        if (frame == m_LastSavedFrame || IsLoading)
        {
            return;
        }

        InputProcess.Instance.ForceAllUpHard();
        if (App.Instance.PlayMode)
        {
            Log.Info("Save world: " + m_WorldName);
            new SinglePlayerRoutine(SceneName).Save();
        }

        m_LastSavedFrame = frame;
    }

    public override void OnBackButton()
    {
        // The end of the load would call the leaving off, with the buttons already sent away.
        if (IsLoading)
        {
            return;
        }

        // A press that is going to be refused must leave the buttons in place.
        if (!IsCoveredByLearning)
        {
            base.OnBackButton();
        }

        OnMap();
    }

    public virtual void OnMap() =>
        AdvancedBehaviour_Old.StaticSafeRun(() =>
        {
            if (IsCoveredByLearning)
            {
                EngineLog.Info("Brindle UI is Enable");
                return;
            }

            Log.Info("Back to map button pressed");
            LeaveFor(new MapStateFromGameplay(m_WorldName));
            CharacterSelection.Instance.OrNull()?.ClosePanel();
        });

    public virtual void OnShip()
    {
        Log.Info("Ship move to Map");
        LeaveFor(new MapStateShip(m_WorldName));
    }

    public override void Destroy()
    {
        FrameManager.Instance.OrNull()?.Clear();
        CameraControll.Instance.OrNull()?.Disable();
        InputProcess.Instance.OrNull()?.EnableInputs(false);
        DestinationManager.Instance.OrNull()?.m_GameWorldRoot.SetActive(false);
        m_Parent.OrNull()?.StopAllRoutines();
        GuiTemplatesManager.Instance.OrNull()?.UnSet(StickerBookTemplate);
        GuiTemplatesManager.Instance.OrNull()?.Load();
        SetGuiElementsVisible(false, StateOwner);
        World.Instance.OrNull()?.SetWorld("");
        SaveLoadRoutineBase.CleanWorld();
        // The fade is closed, and the map needs a third of what the island took.
        SpareMemory.Return?.Invoke();
    }

    private static void CreateStickerBook()
    {
        Log.Info("Load StickerBook for new world");
        var services = GlobalDestinationManager.Instance.m_Services;
        if (GuiTemplatesManager.Instance.Set(StickerBookTemplate, StickerBookTemplate, services) is { } book)
        {
            book.Position = StickerBookPlace;
        }
        else
        {
            Log.Error("We want instaniate StickerBook but we can't.");
        }
    }

    private static IEnumerator Reveal()
    {
        // The first pictures of an island are slow to make, and would eat the start of the fade.
        yield return Wait.EndOfFrame;
        yield return Wait.EndOfFrame;
        if (App.Instance.PlayMode)
        {
            Fader.Instance.FadeOut(null);
        }

        while (Fader.Instance.IsOn())
        {
            yield return Wait.EndOfFrame;
        }

        SetGuiCamera(false);
        IngameAudio.Instance.StartVolume();
    }

    private void StartLoading()
    {
        if (World.Instance.GetWorld() != "")
        {
            SaveLoadRoutineBase.CleanWorld();
        }

        InputProcess.Instance.EnableInputs(false);
        m_Result = World.Instance.SetWorld(SceneName);
    }

    private void LeaveFor(MapStateBase map)
    {
        SetGuiElementsVisible(false, StateOwner);
        IngameAudio.Instance.StopVolume();
        m_Parent.OrNull()?.StopAllRoutines();
        SetGuiCamera(true);
        Fader.Instance.FadeIn(
            () =>
            {
                AutoSave();
                SetState(map);
                Fader.Instance.FadeOut(null);
            },
            true
        );
    }
}

/// <summary>Authoring: plays the scene that is already open, and neither loads nor saves.</summary>
public class EditorGamePlayState : GamePlayState
{
    public EditorGamePlayState(string worldName)
        : base(worldName) { }

    public EditorGamePlayState(string worldName, int floor, float side)
        : base(worldName, floor, side, false) { }

    public override void Start() { }

    public override void Update() { }

    public override void OnMap() { }

    public override void AutoSave() { }
}
