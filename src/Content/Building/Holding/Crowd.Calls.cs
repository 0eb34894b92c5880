namespace Marrowvale.Content.Building;

// Who comes when called, and hovers there for long.
internal static partial class Crowd
{
    /// <summary>Called fliers swing about their places, and beat their wings.</summary>
    private const float Swinging = 0.3f;

    /// <summary>How much of faces a called flier would hide at a place, its own among them, once all who come are there.</summary>
    public static Func<Vec3, float> HarmOfCalled(CallBaseParameters flight, IReadOnlyList<CallBaseParameters> others)
    {
        var flier = flight.Model.Node;
        var depth = DepthOf(flier);
        CallBaseParameters[] all = [.. others, flight];
        var before = Array.ConvertAll(all, it => (it.Model.Node, it.Model.Node.Position, it.Model.Node.LocalScale));
        foreach (var other in others)
        {
            var node = other.Model.Node;
            node.Position = other.Position.WithZ(node.Position.Z);
            node.LocalScale = new(TurnsAt(other, other.Position) ? -1 : 1, 1, 1);
        }
        var now = flier.Position = flight.Center.WithZ(flier.Position.Z);
        var (ahead, turned) = (Restlessly(flips: false), Restlessly(flips: true));
        var sights = Others(flier, PropsAround(flier), withParts: false)
            .ConvertAll(it => it.Most == MostOfFace && !it.IsScenery ? it : it with { Part = default });
        foreach (var (node, position, scale) in before)
        {
            (node.Position, node.LocalScale) = (position, scale);
        }
        return place => HarmAt(place.WithZ(depth), now, TurnsAt(flight, place) ? turned : ahead, sights);

        List<Sight> Restlessly(bool flips) =>
            Itself(flier, flips).ConvertAll(it => it with { Body = Around(it.Body), Part = Around(it.Part) });

        static Rect Around(Rect area) => area.IsEmpty ? area : area.Grown(Swinging);
    }

    /// <summary>Whether it has to turn round to face the middle from there.</summary>
    private static bool TurnsAt(CallBaseParameters flight, Vec3 place) =>
        flight.Model.Get<FlipObjectDragger>() is { } dragger && dragger.GetFlip() != flight.Center.X > place.X;
}
