namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A field mouse puts its load into the store, and rests until there is more to fetch.</summary>
public class MouseHomeIdlePlacementModel : HogHomeIdlePlacementModel
{
    private Snapper? _stored;

    private MouseBehaviourModel Mouse => (MouseBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        this.Face(right: false);
        this.Animate(AnimalSteps.IdleClip);
    }

    /// <summary>A save may bring the mouse home, and its load must not be saved half-way into the store.</summary>
    public override void InstantFinalization() =>
        _stored.OrNull()?.Run<BehaviourModelBase>(load => load.InstantFinalization());

    public override void ReleaseObject() =>
        Run<HogSnapperHolder>(back =>
        {
            if (Mouse.StoreWithRoom is { } store && back.GetAnySnappedSnapper() is { } load)
            {
                // The load may still be sliding onto its back, and then refuses every other state.
                load.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
                back.ForcedRelease(load);
                store.Snap(load);
                _stored = load;
            }
        });

    protected override bool WantsOut() => Mouse.CanGather(FoodTest);
}
