using Marrowvale.Game.Features;

namespace Marrowvale.Content.Features;

/// <summary>Registers what belongs to no single island: the sticker book, hints, magic tips and the calendar.</summary>
internal static class FeatureContent
{
    public static void Install()
    {
        Catalog.AddTemplate(GuiTemplatesManager.Folder + nameof(StickerBook), Album.Build);
        HintWords.Install();
        TipFilms.Install();
        AdventCalendar.Install();
    }

    public static ArtSheet Sheet(string name) => Art.Sheet($"Features/{name}");

    /// <summary>Scales a node's pictures to fit a square, with their middle on its parent's origin.</summary>
    public static Node FittedTo(this Node picture, float size)
    {
        var bounds = picture
            .GetAllBelow<SpriteView>()
            .Select(view => view.Bounds.XY)
            .Aggregate((all, next) => all.Union(next));
        var scale = size / MathF.Max(bounds.Width, bounds.Height);
        picture.LocalPosition = ((picture.Position.XY - bounds.Center) * scale).WithZ(-ArtPart.DefaultZStep);
        picture.LocalScale = new(scale, scale, 1);
        return picture;
    }
}
