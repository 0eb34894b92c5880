namespace Marrowvale.Game.Props;

/// <summary>A kit part at rest in its slot.</summary>
public class CompositorObjectIdleAfterSnapPlacementModel : PlacementModelBase
{
    public override void Construct()
    {
        var part = (CompositorObjectBehaviourModel)m_Parent;
        part.Animate(part.MustIdleAnimationAfterSnap());
        part.SetBehaviourState(CompositorObjectBehaviourModelState.Snap);
    }
}
