namespace Marrowvale.Game.WorldMap;

/// <summary>A collider that acts as soon as it is pressed.</summary>
public class LevelSelectPollygonButton : Component, IPressable
{
    private ActionDelegate? m_ClickDelegate;

    public void SetClickDelegate(ActionDelegate? d) => m_ClickDelegate = d;

    public void OnPointerPressed()
    {
        if (!UiEventSystem.IsPointerOverUi)
        {
            m_ClickDelegate?.Invoke();
        }
    }

    public void OnPointerReleased() { }

    public void OnPointerLeft() { }
}
