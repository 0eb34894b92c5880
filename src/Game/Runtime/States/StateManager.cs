using Marrowvale.Learning.Shell;

namespace Marrowvale.Game.Runtime;

/// <summary>Holds the one current state of the game, and has it save whenever the player might not come back.</summary>
public class StateManager : AdvancedBehaviour_Old
{
    public static StateManager Instance = null!;

    private GameStateBase? m_State;

    /// <summary>The current state, or null before the first and after the game scene has gone.</summary>
    public static GameStateBase? Current => Instance.OrNull()?.m_State;

    /// <summary>Hides the current state's GUI elements on behalf of a dialog or a camera move, or releases them.</summary>
    public static void ShowStateElements(bool visible, string owner) => Current?.SetGuiElementsVisible(visible, owner);

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnActivate() => BrindleSetupController.Restarting += SaveBeforeRestart;

    public override void OnDeactivate() => BrindleSetupController.Restarting -= SaveBeforeRestart;

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnFrame() => m_State?.Update();

    public GameStateBase? GetState() => m_State;

    public void SetState(GameStateBase state)
    {
        Log.Info($"{nameof(StateManager)} changed to {state.GetType().Name}.");
        m_State?.Destroy();
        m_State = state;
        state.SetParent(this);
        state.Start();
    }

    public override void OnFocus(bool focused)
    {
        Log.Info(focused ? "Application focus get" : "Application focus lost");
        if (!focused)
        {
            m_State?.AutoSave();
        }
    }

    public override void OnPause(bool paused)
    {
        Log.Info(paused ? "Application paused" : "Application unpaused");
        if (paused)
        {
            m_State?.AutoSave();
        }
    }

    public override void OnQuit()
    {
        Log.Info("Application quit");
        m_State?.AutoSave();
    }

    private void SaveBeforeRestart() => m_State?.AutoSave();
}

/// <summary>One place the player can be: it decides what is shown, what the back key does and what is saved.</summary>
public class GameStateBase
{
    /// <summary>The owner under which a state hides its own GUI elements.</summary>
    protected const string StateOwner = "State";

    protected StateManager? m_Parent;

    public virtual void Start() { }

    public virtual void Destroy() { }

    public virtual void Update() { }

    public virtual void OnBackButton() => SetGuiElementsVisible(false, StateOwner);

    public virtual void SetGuiElementsVisible(bool visible, string owner) => Show(visible, owner, GuiKeys.Dock);

    public virtual void AutoSave() { }

    public void SetParent(StateManager parent) => m_Parent = parent;

    public void SetState(GameStateBase state) => m_Parent.OrNull()?.SetState(state);

    public void SetGui(bool enabled)
    {
        SetGuiCamera(enabled);
        GlobalDestinationManager.Instance.SetEventSystem(enabled);
    }

    public void StartCalendar() { }

    protected static void SetGuiCamera(bool enabled) => GlobalDestinationManager.Instance.m_GuiCamera.Enabled = enabled;

    protected static void Show(bool visible, string owner, params ReadOnlySpan<string> keys)
    {
        foreach (var key in keys)
        {
            GuiElementsManager.Instance.OrNull()?.SetElementStatus(key, owner, !visible);
        }
    }
}
