namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The insects of a pine, which are up for as long as their floor is shown.</summary>
public class RovidavPineBugs : AdvancedBehaviour_Old
{
    public RandomZigZagReturnHub m_Hub = null!;

    [Transient]
    public bool m_Started;

    public override void OnFirstFrame()
    {
        base.OnFirstFrame();
        m_Started = true;
    }

    public override void OnActivate() => StartRoutine(TakeOff());

    public override void OnDeactivate() => m_Hub.Active(false);

    private IEnumerator TakeOff()
    {
        yield return Wait.EndOfFrame;
        m_Hub.Active(true);
    }
}
