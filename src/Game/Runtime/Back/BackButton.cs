namespace Marrowvale.Game.Runtime;

/// <summary>Holds what a button that leads back should do, so that code can press it.</summary>
public class BackButton : Component
{
    private ActionDelegate? m_Event;
    private bool m_Invoked;

    public void SetEvent(ActionDelegate callback) => m_Event = callback;

    public void CallEvent()
    {
        m_Event?.Invoke();
        m_Invoked = true;
    }

    public bool IsInvoked() => m_Invoked;
}
