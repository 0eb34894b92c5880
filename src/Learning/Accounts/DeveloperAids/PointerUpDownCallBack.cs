namespace Marrowvale.Learning.Accounts;

/// <summary>Turns a press and its release into two events that a screen can bind.</summary>
public sealed class PointerUpDownCallBack : Component, IPressListener
{
    public Signal m_onPointerUp = new();
    public Signal m_onPointerDown = new();

    public void OnPointerDown(PointerEvent eventData)
    {
        EngineLog.Error("Slider Down");
        m_onPointerDown.Raise();
    }

    public void OnPointerUp(PointerEvent eventData)
    {
        EngineLog.Error("Slider Up");
        m_onPointerUp.Raise();
    }
}
