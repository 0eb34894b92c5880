namespace Tumbocraft.Services.Utils;

/// <summary>A time event that runs a callback.</summary>
public class OTADelegateTimeEvent(Action? a, bool direction, float ramp) : OTATimeEvent(direction, ramp)
{
    public Action? m_Action = a;

    public override void Run() => m_Action?.Invoke();
}
