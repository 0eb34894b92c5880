namespace Marrowvale.Game.Creatures;

/// <summary>Says that a release comes from a rider getting on.</summary>
public class DragonPostDragPlacementModelParams : PlacementModelBaseParams;

/// <summary>A dragon with a rider, on its way to hovering height.</summary>
public class DragonPostDragPlacementModel : LeviathanPostDragPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        Run<CharacterAnimator>(animator => animator.SetMainAnimation(CharacterAnimations.Fly));
        m_Position = GravityManager.Instance.GetLeviathationPosition(this, OwnGroundMask).Position;
    }

    public override void Finalization()
    {
        base.Finalization();
        m_Parent.CreatePlacementModel(DragonBehaviourModel.IdleGroundFly);
    }
}
