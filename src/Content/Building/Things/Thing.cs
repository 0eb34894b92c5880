namespace Marrowvale.Content.Building;

/// <summary>A drawing that can take bodies: the base of toys, props and their parts.</summary>
internal class Thing : Piece
{
    private const string TouchShapes = "Touch";

    protected Thing(Node root, ArtPart art, float zStep, bool asMeshes = false)
        : base(root, art, zStep, asMeshes) { }

    protected Thing(Piece whole, ArtPart part)
        : base(whole, part) { }

    /// <summary>How far its parts reach in front of its root.</summary>
    public float Thickness => Root.Position.Z - Root.Subtree().Min(node => node.Position.Z);

    /// <summary>A part of a floor or of another thing, to be given components and bodies. It saves nothing by itself.</summary>
    public static Thing Over(Piece whole, ArtPart part) => new(whole, part);

    /// <summary>A further drawing below a node of another thing, for parts of which there are many.</summary>
    public static Thing On(Node parent, ArtPart art, bool asMeshes = false) =>
        new(new Node(parent.FreeName(art.Name), parent), art, ArtPart.DefaultZStep, asMeshes);

    /// <summary>One of its parts, such as a door, to be given components and bodies of its own.</summary>
    public Thing Part(string name) => new(this, Art[name]);

    /// <summary>
    /// Adds bodies that stand for this thing: in the shape of a named part, or else of the markers directly in it
    /// whose names start with "Touch", or else of its picture.
    /// </summary>
    public PhysicsBody[] AddBodies(PhysicsBodyType role, string? shape = null)
    {
        ArtPart[] shapes = shape is null
            ? [.. Art.Children.Where(part => part.Name.StartsWith(TouchShapes, StringComparison.Ordinal))]
            : [Art[shape]];
        return shapes.Length > 0
            ? Array.ConvertAll(shapes, part => Bodies.Shaped(NodeOf(part), part, role, Root))
            : [Bodies.Shaped(Root, Art, role, Root)];
    }

    public bool HasBody(PhysicsBodyType role) =>
        Root.GetAllBelow<PhysicsBody>(includeInactive: true)
            .Any(body => body.m_BodyType == role && (body.m_Root ?? body.Node) == Root);
}
