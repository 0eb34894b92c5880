namespace Marrowvale.Content.Building;

/// <summary>The words that let a station colour a drawing.</summary>
internal static class PaintWords
{
    /// <summary>Everything that is drawn in the parts of a class.</summary>
    public static IEnumerable<Drawable> ViewsOfClass(this Thing thing, string name) =>
        thing
            .Art.Descendants()
            .Where(part => part.HasClass(name))
            .SelectMany(part => thing.NodeOf(part).GetAllBelow<Drawable>(includeInactive: true))
            .Distinct();

    /// <summary>The meshes in the parts of a class are tinted from one of the kit tables.</summary>
    public static T Painted<T>(this T thing, string partClass, CompositorObjectColorContainerType table)
        where T : Thing
    {
        foreach (var mesh in thing.ViewsOfClass(partClass).OfType<MeshView>())
        {
            mesh.Node.Add(() => new CompositorObjectColorContainer { m_Type = table });
        }
        return thing;
    }
}
