/*
 * Builds the state graph that moves the soup pot's face. Graph makes one blinking idle state and
 * one short clip for each row of Faces, and the Crazy parameter picks the row by its position.
 * Cookhouse gives the result to the pot's tracking and holder.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The faces that the soup pot pulls.</summary>
internal static class PotFaces
{
    /// <summary>The mouth, how wide each eye opens, and how far the pot rocks.</summary>
    private static readonly (string Mouth, double Left, double Right, double Rock)[] Faces =
    [
        ("Shout", 1.3, 1.3, 3),
        ("Grin", 0.15, 0.15, 8),
        ("Raspberry", 0.15, 1.2, -6),
        ("Shout", 1.45, 0.6, -9),
        ("Grin", 1.25, 0.15, 5),
        ("Raspberry", 1.3, 1.3, 10),
        ("Shout", 0.15, 0.15, -4),
        ("Grin", 0.6, 1.45, -10),
        ("Raspberry", 0.15, 0.15, 6),
        ("Grin", 1.35, 1.35, -3),
    ];

    public static StateGraph Graph()
    {
        var idle = new MotionClip(BigPotTracking.Idle, 3.7f)
            .Looping()
            .Sway("Body", 1)
            .ScaleY("LeftWhite", 1, (0.92, 1), (0.96, 0.1), 1)
            .ScaleY("RightWhite", 1, (0.92, 1), (0.96, 0.1), 1);
        var graph = new StateGraph()
            .Parameter(BigPotSnapperHolder.Crazy, BigPotIdleStateBehavior.Calm)
            .State(idle, entered: BigPotIdleStateBehavior.Entered);
        // The ten rows answer to the numbers 0 to 9, so moving a row changes which number shows
        // it. Other values match no link.
        foreach (var (number, face) in Faces.Index())
        {
            // Row 2, for example, becomes "Crazy2": the left eye narrows to 0.15 by 0.18 seconds
            // and holds until 1.02.
            var clip = new MotionClip($"Crazy{number}", 1.2f)
                .Hide("Smile", from: 0)
                .Show(face.Mouth, from: 0)
                .Scale(face.Mouth, 0.6, 1.1, 0.9, 1.05, 0.7)
                .ScaleY("LeftWhite", 1, (0.15, face.Left), (0.85, face.Left), 1)
                .ScaleY("RightWhite", 1, (0.15, face.Right), (0.85, face.Right), 1)
                .Squash("Body", 1, (0.15, 0.9), 1.05, 0.98, 1)
                .Wobble("Body", face.Rock);
            // Faces are linked from idle only, so one never cuts into another.
            graph
                .State(clip)
                .Link(idle.Name, clip.Name, When.Is(BigPotSnapperHolder.Crazy, number), fade: 0.05f)
                .Exit(clip.Name, When.Finished);
        }
        return graph;
    }
}
