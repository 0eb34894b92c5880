namespace Marrowvale.Content.Building;

/// <summary>
/// The depth of a standing prop with tops on which things land. A top has to move to the prop's own depth: at its drawn
/// depth, a cup would stand in front of whoever sits before the table.
/// </summary>
internal sealed class TablePosition : StaticPosition
{
    /// <summary>Each top, and how far it is behind the prop's pivot.</summary>
    public (Node Node, float Depth)[] Tops = [];

    /// <summary>
    /// The tops of a piece that carries things do not count, since things that land there move with the piece.
    /// </summary>
    public static (Node Node, float Depth)[] TopsOf(Node prop) =>
        [
            .. prop.GetAllBelow<GravityParentRedirect>(includeInactive: true)
                .Where(top => !top.m_RedirectTransform.IsWithin(prop))
                .Select(top => (top.Node, top.Node.Position.Z - prop.Position.Z)),
        ];

    public override void SetRenderPosition(Vec3 p)
    {
        base.SetRenderPosition(p);
        foreach (var (top, depth) in Tops)
        {
            top.Position = top.Position.WithZ(GetGamePosition().Z + depth);
        }
    }
}
