namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>One frame's work; it answers true when there is no more.</summary>
public delegate bool UpdateActionDelegate();

/// <summary>Calls back every frame, until the callback says that it is done.</summary>
public class ActionOnUpdate : Component
{
    public UpdateActionDelegate? m_Action;

    public override void OnFrame()
    {
        if (m_Action?.Invoke() == true)
        {
            Enabled = false;
        }
    }

    public void SetAction(UpdateActionDelegate del)
    {
        m_Action = del;
        Enabled = true;
    }
}

/// <summary>Calls back each time it becomes active.</summary>
public class ActionOnEnable : Component
{
    public ActionDelegate? m_Action;

    public override void OnActivate() => ManualCall();

    public void ManualCall() => m_Action?.Invoke();
}
