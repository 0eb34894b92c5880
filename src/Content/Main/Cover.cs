/*
 * Builds two full-screen covers from the same picture and logo. AddTo makes the canvas, the
 * drawings and the fader component for both; they differ in type, sorting order and start.
 */
using Marrowvale.Content.Title;
using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Main;

/// <summary>The picture with the game's logo that hides every change of place.</summary>
internal static class Cover
{
    /// <summary>
    /// Visible from the start, and sorted above the Fader's canvas (-60 against -70).
    /// </summary>
    public static void BuildPreloader() => AddTo<GlobalFader>(CanvasOrder.Preloader).m_InitialyVisible = true;

    public static Fader BuildFader(Camera guiCamera)
    {
        var fader = AddTo<Fader>(CanvasOrder.Fader);
        fader.Get<UiCanvas>()!.Camera = guiCamera;
        return fader;
    }

    private static T AddTo<T>(int order)
        where T : GlobalFader, new()
    {
        var canvas = Ui.Root.AddLayer(typeof(T).Name).Node.Add(() => new UiCanvas { SortingOrder = order });
        var cover = Picture("Cover", canvas.Node, Art.Sheet("Main/Cover")["Cover"]);
        // Sprite meshes are measured in units, so they are enlarged to the canvas's pixels. The
        // logo is a child and inherits this, so its 0.6 is in units too.
        cover.LocalScale = Vec3.One * Sprite.ArtPixelsPerUnit;
        var logo = Picture("Logo", cover, TitleArt.Logo);
        logo.LocalPosition = new(0, 0.6f);
        return canvas.Node.Add(() => new T { m_Fader = cover, m_Logo = [logo] });
    }

    private static Node Picture(string name, Node parent, ArtPart art) =>
        new Node(name, parent).Add(() => new MeshView { Mesh = art.Sprite.ToMesh(), Material = new() }).Node;
}
