namespace Marrowvale.Content.Magic;

/// <summary>Builds white drawings as meshes, and sorts their layers by the class that says which colour each gets.</summary>
internal sealed class TintedLayers
{
    private readonly List<(ArtPart Part, MeshView View)> _layers = [];

    public MeshView[] this[string tint] =>
        [.. _layers.Where(layer => layer.Part.HasClass(tint)).Select(layer => layer.View)];

    public Node Build(ArtPart art, Node? parent = null, string? name = null) =>
        art.Build(
            parent,
            name,
            asMeshes: true,
            each: (node, part) => _layers.AddRange(node.GetAll<MeshView>().Select(view => (part, view)))
        );
}
