namespace Marrowvale.Game.Characters;

/// <summary>Colours a group of views through one material, which belongs to that group alone.</summary>
internal static class SharedTint
{
    /// <param name="views">Those that have been destroyed are passed over.</param>
    /// <param name="own">The group's material; copied from its first view when there is none yet.</param>
    /// <param name="colour">The tint.</param>
    public static void Apply(IEnumerable<Drawable> views, ref Material? own, Rgba colour)
    {
        foreach (var view in views.Where(view => view != null))
        {
            view.Material = own ??= view.Material?.Copy() ?? new Material();
        }

        own?.Colour = colour;
    }
}
