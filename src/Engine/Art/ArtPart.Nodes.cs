namespace Marrowvale.Engine.Art;

public sealed partial class ArtPart
{
    /// <summary>How much nearer each layer of a built tree is than the one painted before it.</summary>
    public const float DefaultZStep = 0.001f;

    /// <summary>One node that shows the whole part as a single sprite.</summary>
    public Node Show(Node? parent = null, string? name = null)
    {
        var node = new Node(name ?? Name, parent);
        node.Add<SpriteView>(view => view.Sprite = Sprite);
        return node;
    }

    /// <summary>A tree with a node for each named part, in painting order. Its root is at the parent's origin.</summary>
    /// <param name="parent">The node to build under.</param>
    /// <param name="name">The root's name, if not the part's.</param>
    /// <param name="zStep">The depth between one layer and the next.</param>
    /// <param name="asMeshes">Shows vertex-coloured triangles instead of sprites, for code that recolours them.</param>
    /// <param name="each">Called for every named part with its finished node, children first.</param>
    public Node Build(
        Node? parent = null,
        string? name = null,
        float zStep = DefaultZStep,
        bool asMeshes = false,
        Action<Node, ArtPart>? each = null
    ) => BuildOn(new Node(name ?? Name, parent), zStep, asMeshes, each);

    /// <summary>As <see cref="Build"/>, with an existing node as the root.</summary>
    public Node BuildOn(
        Node node,
        float zStep = DefaultZStep,
        bool asMeshes = false,
        Action<Node, ArtPart>? each = null
    )
    {
        OwnLayer?.AddView(node, asMeshes);
        var step = -StepsBehindOwnArt;
        var extraLayers = 0;
        foreach (var layer in _layers)
        {
            if (layer._group.Name is not null)
            {
                // A marker lies halfway between the layers around it, so that what is put on it does too.
                var steps = layer.IsMarker ? step - 0.5f : step + layer.StepsBehindOwnArt;
                layer.BuildChild(node, layer._group.Z ?? (IsMarker ? 0 : -steps * zStep), zStep, asMeshes, each);
            }
            else if (step != 0)
            {
                var extra = new Node($"Layer{++extraLayers}", node) { LocalPosition = new(0, 0, -step * zStep) };
                layer.AddView(extra, asMeshes);
            }
            step += layer.Steps;
        }
        each?.Invoke(node, this);
        return node;
    }

    /// <summary>How many steps of depth it takes up among its siblings.</summary>
    private int Steps =>
        _group.Name is null ? 1
        : _group.Z is null ? _layers.Sum(layer => layer.Steps)
        : 0;

    private int StepsBehindOwnArt =>
        OwnLayer is null ? 0 : _layers.TakeWhile(layer => layer._group.Name is not null).Sum(layer => layer.Steps);

    private void BuildChild(Node parent, float z, float zStep, bool asMeshes, Action<Node, ArtPart>? each)
    {
        var node = new Node(Name, parent) { LocalPosition = Position.WithZ(z) };
        if (IsMarker && Children.Count == 0 && Outline.Length == 0)
        {
            node.LocalAngles = new(0, 0, Angle);
        }
        node.SetActive(!StartsHidden);
        BuildOn(node, zStep, asMeshes, each);
    }

    private void AddView(Node node, bool asMesh)
    {
        if (asMesh)
        {
            node.Add<MeshView>(view => view.Mesh = ToMesh());
        }
        else
        {
            node.Add<SpriteView>(view => view.Sprite = Sprite);
        }
    }
}
