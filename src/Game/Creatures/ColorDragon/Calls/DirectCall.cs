namespace Marrowvale.Game.Creatures;

/// <summary>A call that summons one dragon: a flying one if it can, else a standing one, else one from a holder.</summary>
public class DirectCall : ColorDragonCallBase
{
    public override void Call()
    {
        foreach (var list in CallSteps.Candidates())
        {
            if (Direct(list))
            {
                return;
            }
        }
    }

    public override void Call(BehaviourModelBase model) => this.Send(model, GetPlacementModelName());

    public virtual string GetPlacementModelName() => "";

    private bool Direct(List<BehaviourModelBase> list)
    {
        Remove(list);
        if (list.Count == 0)
        {
            return false;
        }

        Call(list[Rng.Range(0, 100_000) % list.Count]);
        return true;
    }
}
