namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>
/// A dragon that is let go on a perch's front is meant to stand on it, but is so tall that its feet are on the ground.
/// </summary>
internal sealed class PerchFront : SnapperHolder
{
    private const float Aside = 1.1f;

    /// <summary>Another dragon that stands so near to the top is in the way.</summary>
    private const float Room = 1.5f;

    private Vec2 Top => m_SnapTransforms[0].Position.XY;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.Node.Tag == ColorDragonCharacter.Tag
        && Math.Abs(snapper.Node.Position.X - Top.X) < Aside
        && FootOf(snapper).Y < Top.Y
        && ColorDragonLogic
            .Instance?.GetStanding()
            .Exists(other => other.Node != snapper.Node && Vec2.Distance(FootOf(other), Top) < Room) != true;

    public override void Snap(Snapper snapper) =>
        FeetHolder.Drop(snapper, snapper.Node.Position + (Top - FootOf(snapper)));

    private static Vec2 FootOf(Component dragon) =>
        dragon.Node.Position.XY + dragon.Get<ObjectBottom>()!.GetOffset(ObjectBottomType.Ground).XY;
}
