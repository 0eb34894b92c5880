/*
 * Moves its node with the finger while touched and tweens it back to Tie's local position on
 * release, so Tie must be set before then.
 */
namespace Marrowvale.Content.Features;

/// <summary>The star on a present's ribbon, which follows the finger and springs back.</summary>
internal sealed class RibbonEnd : InteractableObject
{
    private const float SpringSeconds = 0.25f;

    public Node Tie = null!;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // Ends a spring-back that is still running, which would otherwise pull against the finger.
        TweenAdaptive.Begin(Node).Stop();
        Node.PlaySound(PickSounds.Clothes);
    }

    /// <summary>
    /// Only x and y follow the finger; the node keeps its own depth.
    /// </summary>
    public override void ActionStay(Vec3 mousePosition) => Node.Position = mousePosition.WithZ(Node.Position.Z);

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        TweenAdaptive.Begin(Node).Stop().LocalPosition(Tie.LocalPosition, SpringSeconds).DontUseAdaptivity().Go();
    }
}
