namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The drag of a trophy, which ends its show and makes it the child's own.</summary>
public class RovidavCupDragPLacementModel : InputObjForGUIDraggingPlacementModel
{
    public override void Construct()
    {
        Run<RovidavCupAnimator>(show => show.Taken());
        Run<RovidavCupBaloons>(balloons => balloons.Taken());
        Stage.Find<RovidavCupInstanceCreator>()?.Taken(m_Parent.Get<ObjectBase>()!);
        base.Construct();
    }
}
