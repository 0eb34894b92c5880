namespace Marrowvale.Content.Building;

/// <summary>
/// The depth of a standing prop with tops on which things land. They are ordered by the depth that they find there, which
/// has to be the prop's own: at its drawn depth, a cup would stand in front of whoever sits before the table.
/// </summary>
internal sealed class TablePosition : StaticPosition
{
    /// <summary>Each top, and how far it is behind the prop's pivot.</summary>
    public (Node Node, float Depth)[] Tops = [];

    /// <summary>What lands on a top of a piece that carries things moves with the piece, so that does not count.</summary>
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
