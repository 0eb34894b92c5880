using Marrowvale.Game.Scene;

namespace Marrowvale.Content.Building;

/// <summary>
/// A small thing that nobody takes, and that would be lost behind a person, an animal or a larger toy, falls right in
/// front of their feet instead.
/// </summary>
internal sealed class BeforeFeet : InteractableObject
{
    /// <summary>Further back than any other offer.</summary>
    private const float LastOfAll = 1000;
    private const float BelowFoot = 0.01f;
    private const float BelowTip = 0.75f;

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        if (
            Get<BehaviourModelBase>()?.GetCurModel() is StandardGravityPlacementModel fall
            && fall.GetType() == typeof(StandardGravityPlacementModel)
            && FindCover(fall.Landing) is { } cover
        )
        {
            var before = Node.Position + Vec3.Up * (FootOf(cover) - BelowFoot - FootOf(Node));
            AddInteraction(this, this, () => this.FallFrom(before), LastOfAll);
        }
    }

    /// <summary>The person or thing that would hide all of this one but its tip, or whatever carries them.</summary>
    private Node? FindCover(Vec3 landing)
    {
        var height = Vec2.Up * Get<ObjectBottom>()!.m_LeviathanHeight;
        var foot = new Vec2(landing.X, landing.Y + FootOf(Node) - Node.Position.Y);
        return ThingsAt(foot + height / 2)
            .Intersect(ThingsAt(foot + height * BelowTip))
            .FirstOrDefault(cover => cover != null && cover != Node && FootOf(cover) < foot.Y);
    }

    private static IEnumerable<Node?> ThingsAt(Vec2 point) =>
        InputProcess
            .TouchableAt(point)
            .Select(body => body.GetRoot().GetAllAbove<DynamicObject>().LastOrDefault()?.Node);

    private static float FootOf(Node thing) =>
        thing.Position.Y + (thing.Get<ObjectBottom>()?.GetOffset(ObjectBottomType.Ground).Y ?? 0);
}
