/*
 * Lands a called dragon on a random point of the perch. FlyerStart aims by where the feet will be
 * once the dragon has turned, and ResolveCall makes that turn for good and stands it up.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A perch on which a called dragon lands.</summary>
public class ColorDragonStandCall : DirectCall
{
    public PhysicsBody[] m_StandPlaces = [];
    public HorseSnapDirection m_Direction;

    public override void FlyerStart(CallBaseParameters parameters)
    {
        var foot = FootOnArrival(parameters.Model);
        // Taking the foot's offset away brings the feet to the point: (4, 2) with a foot at (0,
        // -1) gives a target of (4, 3).
        parameters.Center = parameters.Position = CallSteps.RandomPointIn(m_StandPlaces) - foot;
        parameters.ResolveDistance = new(0.1f, 0.1f);
    }

    public override void ResolveCall(BehaviourModelBase model)
    {
        m_Direction.Turn(model);
        model.CreatePlacementModel(CharacterBehaviourModel.Stand);
    }

    private Vec2 FootOnArrival(BehaviourModelBase dragon)
    {
        var dragger = dragon.Get<FlipObjectDragger>()!;
        var flipped = dragger.GetFlip();
        // Turned only to be measured; the old flip is put back below.
        m_Direction.Turn(dragon);
        var foot = dragon.Get<ObjectBottom>()!.GetOffset(ObjectBottomType.Ground);
        dragger.SetFlip(flipped);
        return foot.XY;
    }
}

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
        // Dragons already bound for a gate are left out, so each perch picks another.
        CallSteps.RemoveCalledBy(list, GetPlacementModelName());
    }

    public override string GetPlacementModelName() => ColorDragonBehaviourModel.DirectGates;
}
