namespace Marrowvale.Game.Creatures;

/// <summary>One of the perches that the gong fills, each with a dragon of its own.</summary>
public class RovidavGongStandCall : ColorDragonStandCall
{
    /// <summary>Nearer than this, one dragon hides the other's face.</summary>
    private static readonly Vec2 Room = new(1.5f, 1);

    /// <summary>How far from the middle of the stand's top things may be that lie on it.</summary>
    private static readonly Vec2 Top = new(1.2f, 0.3f);

    /// <summary>How far from there they come down, where no dragon's wings or tail would hide them.</summary>
    private const float Beside = 1.6f;

    /// <summary>Where whoever stands here flies to when another one lands.</summary>
    public ColorDragonCallBase? Gong;

    public override void FlyerStart(CallBaseParameters parameters)
    {
        base.FlyerStart(parameters);
        (parameters.Center, parameters.ResolveDistance) = (Node.Position, new(0.2f, 0.05f));
    }

    public override void ResolveCall(BehaviourModelBase model)
    {
        MakeRoomFor(model);
        base.ResolveCall(model);
        LetOthersStepDown();
    }

    public override void Remove(List<BehaviourModelBase> list)
    {
        CallSteps.RemoveNonDragons(list);
        CallSteps.RemoveCalledBy(list, GetPlacementModelName());
    }

    public override string GetPlacementModelName() => ColorDragonBehaviourModel.DirectGates;

    private void MakeRoomFor(BehaviourModelBase newcomer)
    {
        List<BehaviourModelBase> standing = [.. ColorDragonLogic.Instance?.GetStanding() ?? []];
        CallSteps.RemoveNonDragons(standing);
        foreach (var dragon in standing.Where(it => it != newcomer))
        {
            var way = dragon.Node.Position - newcomer.Node.Position;
            if (Math.Abs(way.X) < Room.X && Math.Abs(way.Y) < Room.Y)
            {
                Gong?.Call(dragon);
            }
        }
    }

    /// <summary>People and toys would be lost from sight behind the dragon.</summary>
    private void LetOthersStepDown()
    {
        var top = m_StandPlaces[0].GetBoundingPosition();
        foreach (var thing in DestinationManager.Instance.m_GameWorldRoot.GetAllBelow<BehaviourModelBase>())
        {
            var way = thing.Node.Position.XY - top;
            if (
                thing is not ColorDragonBehaviourModel
                && thing.GetCurModelType() == PlacementStates.IdleGround
                && Math.Abs(way.X) < Top.X
                && Math.Abs(way.Y) < Top.Y
            )
            {
                var beside = thing.Node.Position + Vec3.Right * (MathF.CopySign(Beside, way.X) - way.X);
                var fall = new StandardForcedUnmountPlacementModelParams(beside) { MakesRoom = true };
                thing.CreatePlacementModel(PlacementStates.UnMountForced, parameters: fall);
            }
        }
    }
}
