namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Calls back each time it becomes active.</summary>
public class ActionOnEnable : Component
{
    public ActionDelegate? m_Action;

    public override void OnActivate() => ManualCall();

    public void ManualCall() => m_Action?.Invoke();
}
