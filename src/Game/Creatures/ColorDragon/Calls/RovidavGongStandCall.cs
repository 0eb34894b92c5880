namespace Marrowvale.Game.Creatures;

/// <summary>One of the perches that the gong fills, each with a dragon of its own.</summary>
public class RovidavGongStandCall : ColorDragonStandCall
{
    /// <summary>Nearer than this, one dragon hides the other's face.</summary>
    private static readonly Vec2 Room = new(1.5f, 1);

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
}
