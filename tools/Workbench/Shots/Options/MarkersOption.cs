/*
 * Shows where the parts of raw art have their pivots, in two steps. While art is built, Remember
 * ties each node to its part through an Origin component; later Decorate finds these components
 * and draws them. Art that was built without Remember, which ArtTargets passes along, therefore
 * gets no marks.
 */
namespace Marrowvale.Workbench.Shots.Options;

/// <summary>"--markers": the pivots of raw art, and the outlines of its markers.</summary>
internal sealed class MarkersOption : IShotOption
{
    private static readonly Rgba PivotColour = Rgba.Hex("#0050ff");
    private static readonly Rgba MarkerColour = Rgba.Hex("#ff00b0");

    public Option Option { get; } =
        new Option<bool>("--markers") { Description = "Show the pivots and markers of raw art." };

    public static void Remember(Node node, ArtPart part) => node.Add<Origin>().Part = part;

    public void Decorate(Staging staging, Node marks, ParseResult line)
    {
        foreach (var origin in Stage.FindAll<Origin>())
        {
            var at = origin.Node.Position.XY;
            var isMarker = origin.Part.IsMarker;
            Marks.Cross(staging, marks, at, isMarker ? MarkerColour : PivotColour);
            if (isMarker)
            {
                // Outline points count from the part's pivot, so the node's position is added to
                // bring them into the world.
                Marks.Loop(staging, marks, origin.Part.Outline.Select(point => at + point), MarkerColour);
            }
        }
    }

    private sealed class Origin : Component
    {
        /// <summary>
        /// Remember fills this in right after adding the component, so Decorate does not meet the
        /// null.
        /// </summary>
        public ArtPart Part { get; set; } = null!;
    }
}
