namespace Marrowvale.Game.Runtime;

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
