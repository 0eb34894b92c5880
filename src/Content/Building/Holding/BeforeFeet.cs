using Marrowvale.Game.Scene;

namespace Marrowvale.Content.Building;

/// <summary>
/// A small thing that nobody takes, and that would be lost behind a person, an animal or a larger toy, falls right in
/// front of their feet instead.
/// </summary>
internal sealed class BeforeFeet : InteractableObject
{
    /// <summary>Further back than any other offer.</summary>
    public const float LastOfAll = 1000;
    private const float BelowFoot = 0.01f;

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

    /// <summary>The person or thing that would hide all of this one, or whatever carries them.</summary>
    private Node? FindCover(Vec3 landing)
    {
        var height = Get<ObjectBottom>()!.m_LeviathanHeight;
        var foot = new Vec2(landing.X, landing.Y + FootOf(Node) - Node.Position.Y);
        var middle = foot + Vec2.Up * (height / 2);
        var top = foot + Vec2.Up * height;
        return InputProcess
            .TouchableAt(middle)
            .Where(body => body.Node.Position.Z < landing.Z && body.Collides(top))
            .Select(body => body.GetRoot().GetAllAbove<DynamicObject>().LastOrDefault()?.Node)
            .FirstOrDefault(cover => cover != null && cover != Node);
    }

    private static float FootOf(Node thing) =>
        thing.Position.Y + (thing.Get<ObjectBottom>()?.GetOffset(ObjectBottomType.Ground).Y ?? 0);
}
