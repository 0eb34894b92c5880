/*
 * Replaces a node's children with twice as many: each old corner, followed by the point of the
 * Hermite curve halfway to the next one, named by their order from 0.
 */
using System.Globalization;

namespace Tumbocraft.Services.Utils;

/// <summary>Authoring: smooths the closed outline that a node's children trace, by doubling its corners.</summary>
public class TransformPolygonRounderEx : AdvancedBehaviour
{
    private const float Tension = 0.05f;
    private const float Bias = 0.5f;

    public void Round() => Round(Node);

    internal static void Round(Node outline)
    {
        var children = Misc.GetChildTransforms(outline);
        // Positions must be read before the next step destroys the nodes that hold them.
        var corners = Array.ConvertAll(children, child => child.Position);
        Array.ForEach(children, child => child.DestroyNow());
        for (var j = 0; j < corners.Length; j++)
        {
            // Hermite3DLoop does not wrap its first index, so corner 0 of 4 needs 3 here, which
            // gives it corners 3, 0, 1, 2.
            var before = (j + corners.Length - 1) % corners.Length;
            AddCorner(2 * j, corners[j]);
            AddCorner(2 * j + 1, Hermite.Hermite3DLoop(corners, before, 0.5f, Tension, Bias));
        }

        void AddCorner(int index, Vec3 position) =>
            new Node(index.ToString(CultureInfo.InvariantCulture), outline).Position = position;
    }
}
