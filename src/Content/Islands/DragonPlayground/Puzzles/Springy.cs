/*
 * Pulls its node towards Goal in x and y each frame with a damped spring, leaving z alone.
 */
namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>Follows a sibling that jumps, as if on a spring.</summary>
internal sealed class Springy : Component
{
    private const float Stiffness = 220;
    /// <summary>
    /// Less than the critical 2·√220, about 29.7, so the node overshoots before it settles.
    /// </summary>
    private const float Damping = 19;
    private const float LongestStep = 0.03f;

    public Node Goal = null!;

    private Vec2 _velocity;

    public override void OnFrame()
    {
        // A slow frame counts as 0.03 at most, as a long step would make the spring unstable.
        var step = MathF.Min(Clock.Delta, LongestStep);
        _velocity += ((Goal.LocalPosition - Node.LocalPosition).XY * Stiffness - _velocity * Damping) * step;
        Node.LocalPosition += (Vec3)(_velocity * step);
    }
}
