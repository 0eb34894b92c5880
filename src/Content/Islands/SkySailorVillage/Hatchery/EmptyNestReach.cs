namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>Whoever is let go in the empty nest sits down on its rim. Over a dragon they mean its back.</summary>
internal sealed class EmptyNestReach : Component
{
    public PhysicsBody Body = null!;
    public SnapperHolder Cradle = null!;

    public override void OnFrame() => Body.EnableBy(Cradle.GetSnappedCount() == 0, nameof(EmptyNestReach));
}
