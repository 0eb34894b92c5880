namespace Marrowvale.Game.Objects.Placement;

/// <summary>The base of states that move their object with a tween, which ends with the state.</summary>
public class StandardDynamicPlacementModel : PlacementModelBase
{
    public override void Destruct()
    {
        base.Destruct();
        if (m_Parent != null && m_Parent.Get<TweenAdaptive>() is { } tween)
        {
            tween.Stop();
        }
    }

    /// <summary>Subclasses hand this to the tween as its finish callback.</summary>
    public virtual void AllTweensFinished() { }
}
