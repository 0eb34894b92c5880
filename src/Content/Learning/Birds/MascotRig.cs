using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Learning;

/// <summary>Puts one of the three mascots on a screen, able to play every state that the screens ask for.</summary>
public static class MascotRig
{
    // The frame of each bird in the drawing, and how far its feet are above the frame's lower edge.
    private const float FrameWidth = 400,
        FrameHeight = 470,
        FeetHeight = 10;

    /// <summary>A bird in a rectangle of this height. An unseen image on the same node takes the touches on its body.</summary>
    /// <param name="parent">What it stands on.</param>
    /// <param name="name">The node's name.</param>
    /// <param name="mascot">Which bird.</param>
    /// <param name="height">In canvas units. It leaps up to a third higher, and its wings reach beyond the sides.</param>
    /// <param name="forever">For a bird that only decorates: the one move that it repeats, such as "Cheer".</param>
    public static StateAnimator AddMascot(
        this Entity? parent,
        string name,
        Mascot mascot,
        float height = 470,
        string? forever = null
    )
    {
        var drawing = Art.Sheet("Learning/Birds/Mascots")[mascot.ToString()];
        var scale = height / FrameHeight;
        var body = parent.AddImage(name, drawing.Sprite, FrameWidth * scale, height).Tinted(Rgba.Clear);
        body.Node.Add<OnMascotClick>();

        var art = drawing.Build(body.Node, "Art", zStep: 0);
        art.LocalPosition = new(0, (FeetHeight - FrameHeight / 2) * scale);
        art.LocalScale = Vec3.One * (scale * Sprite.ArtPixelsPerUnit);
        return body.Node.Follows(forever is null ? Graph(mascot) : Repeating(forever));
    }

    /// <summary>States are named like "Owl_Pointing_Left". One that does not loop goes back to idle by itself.</summary>
    public static StateGraph Graph(Mascot mascot)
    {
        var graph = new StateGraph();
        foreach (var (name, clip) in MascotStates.All)
        {
            var state = $"{mascot}_{name}";
            graph.State(state, clip);
            if (clip.End == ClipEnd.Stop)
            {
                graph.Exit(state, When.Finished, fade: 0.25f);
            }
        }

        return graph.Blinking();
    }

    private static StateGraph Repeating(string move) =>
        new StateGraph().State(MascotStates.All[move].Copy(move).Looping()).Blinking();

    private static StateGraph Blinking(this StateGraph graph) => graph.Layer("Eyes").State(MascotMoves.Blink());
}
