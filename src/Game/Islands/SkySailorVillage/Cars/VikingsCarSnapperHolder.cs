namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The flying car's seat. Getting in or out leaves a parked car on its rope.</summary>
public class VikingsCarSnapperHolder : ScateboardSnapperHolder
{
    private SnapperHolder? Parking => Get<Snapper>()?.GetSnapperHolder();

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        EnableOwnBodies();
    }

    public override void SnapPlacement()
    {
        if (Parking is CarPlaceSH)
        {
            return;
        }

        // Any other holder would still count the car as its own after it has flown off.
        Parking?.Release(Get<Snapper>()!);
        base.SnapPlacement();
    }

    public override void OnRelease()
    {
        if (Parking == null)
        {
            Run<BehaviourModelBase>(car => car.CreatePlacementModel(PlacementStates.PostDrag));
        }

        EnableOwnBodies();
    }

    private void EnableOwnBodies() => RunChildsObjectScope<PhysicsBody>(body => body.EnableBy(true, this.HashKey()));
}
