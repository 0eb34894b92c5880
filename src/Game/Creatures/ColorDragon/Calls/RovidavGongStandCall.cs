namespace Marrowvale.Game.Creatures;

/// <summary>One of the perches that the gong fills, each with a dragon of its own.</summary>
public class RovidavGongStandCall : ColorDragonStandCall
{
    public override void FlyerStart(CallBaseParameters parameters)
    {
        base.FlyerStart(parameters);
        parameters.Center = Node.Position;
        parameters.ResolveDistance = new(0.2f, 0.05f);
    }

    public override void Remove(List<BehaviourModelBase> list)
    {
        CallSteps.RemoveNonDragons(list);
        CallSteps.RemoveCalledBy(list, GetPlacementModelName());
    }

    public override string GetPlacementModelName() => ColorDragonBehaviourModel.DirectGates;
}
