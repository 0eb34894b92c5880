/*
 * Walks a canvas's nodes and hands their components to the painter. Draw starts with the whole
 * screen as the view; for each node, Within makes a copy of the drawer with that node's fade and
 * squeeze, and the private Draw uses it for the components and then the children. As each branch
 * has its own copy, siblings do not affect each other. The Painter is shared, so every clip, mask
 * and opacity set on it must be undone before returning.
 */
using System.Numerics;

namespace Marrowvale.Engine.UI;

/// <summary>Draws one canvas, parents before children and earlier siblings before later ones.</summary>
/// <param name="Alpha">What the groups above let show.</param>
/// <param name="Squeeze">The give of pressed controls above, which moves the picture but not the nodes.</param>
/// <param name="View">The part of the screen that the clips above leave open.</param>
internal readonly record struct UiDrawer(Painter Painter, float Alpha, Matrix4x4 Squeeze, Rect View)
{
    // Letters and their outlines may reach a little beyond their rectangle.
    private const float Overhang = 40;

    public static void Draw(Painter painter, UiCanvas canvas)
    {
        var screen = new Rect(0, 0, Screen.Width, Screen.Height);
        // Starts from the parent's alpha because Within adds the canvas node's own group; starting
        // from the node itself would count that group twice.
        new UiDrawer(painter, UiGroup.AlphaOf(canvas.Node.Parent), Matrix4x4.Identity, screen)
            .Within(canvas.Node)
            .Draw(canvas.Node);
    }

    private UiDrawer Within(Node node)
    {
        // Fades multiply down the tree: a group of 0.5 inside another of 0.5 shows 0.25.
        var alpha = Alpha * Maths.Clamp01(node.GetEnabled<UiGroup>()?.Alpha ?? 1);
        var squeeze = Squeeze;
        if (node.GetEnabled<UiControl>() is { } control)
        {
            alpha *= control.Interactable ? 1 : control.DisabledAlpha;
            if (control.ShownScale is not 1 and var scale)
            {
                // Scales about the control's centre on the screen: with the centre at x 200 and a
                // scale of 0.9, a point at 100 moves to 110. The inner squeeze stands on the left
                // and so applies first, as its centre is measured before any outer squeeze.
                squeeze =
                    Matrix4x4.CreateScale(
                        scale,
                        new Vector3(node.UiRect.ScreenArea.Center.X, node.UiRect.ScreenArea.Center.Y, 0)
                    ) * squeeze;
            }
        }

        return this with
        {
            Alpha = alpha,
            Squeeze = squeeze,
        };
    }

    private void Draw(Node node)
    {
        // Children can only multiply this alpha, so the whole branch is invisible.
        if (Alpha <= 0)
        {
            return;
        }

        // The squeeze works in screen pixels and must follow the world matrix.
        var matrix = node.WorldMatrix * Squeeze;
        if (node.GetEnabled<UiMask>() is { } mask && node.GetEnabled<UiElement>() is { } shape)
        {
            DrawMasked(mask, shape, matrix);
            return;
        }

        DrawComponents(node, matrix);
        if (node.GetEnabled<UiClip>() is null)
        {
            DrawChildren(node);
        }
        else if (View.Intersection(node.UiRect.ScreenArea) is { IsEmpty: false } view)
        {
            // The painter's clip turns with the node, while View is only the upright box around
            // it, used to skip what cannot be seen.
            Painter.PushClip(node.UiRect.Area, matrix);
            (this with { View = view }).DrawChildren(node);
            Painter.PopClip();
        }
    }

    private void DrawMasked(UiMask mask, UiElement shape, in Matrix4x4 matrix)
    {
        if (mask.ShowsShape)
        {
            DrawComponents(mask.Node, matrix);
        }

        // The layers of a mask are costly, and a clip keeps them as small as the shape.
        Painter.PushClip(mask.Inverted ? View : mask.Node.UiRect.Area, mask.Inverted ? Matrix4x4.Identity : matrix);
        // The contents are drawn first and the shape second, between BeginMask and EndMasked. An
        // inverted mask shows what lies outside its shape, hence the clip to the whole view.
        Painter.BeginMasked();
        DrawChildren(mask.Node);
        Painter.BeginMask(mask.Inverted);
        // White keeps the element's own colour and fade out of the mask; the children already
        // carry Alpha.
        shape.Draw(Painter, matrix, Rgba.White);
        Painter.EndMasked();
        Painter.PopClip();
    }

    private void DrawComponents(Node node, in Matrix4x4 matrix)
    {
        for (var i = 0; i < node.Components.Count; i++)
        {
            switch (node.Components[i])
            {
                case UiElement { Enabled: true, Colour.A: > 0 } element when IsInView(element):
                    element.Draw(Painter, matrix, element.Colour.WithAlpha(element.Colour.A * Alpha));
                    break;
                case Drawable { Enabled: true } drawable:
                    // A Drawable is given no colour, so its fade goes through the painter and is
                    // reset for whatever is drawn next.
                    Painter.Opacity = Alpha;
                    drawable.Draw(Painter);
                    Painter.Opacity = 1;
                    break;
            }
        }
    }

    private void DrawChildren(Node node)
    {
        for (var i = 0; i < node.Children.Count; i++)
        {
            // Leaves out canvases with their own order, which UiSystem draws as separate layers.
            if (UiSystem.FollowsParent(node.Children[i]))
            {
                Within(node.Children[i]).Draw(node.Children[i]);
            }
        }
    }

    private bool IsInView(UiElement element) =>
        !element.Rect.IsCollapsed && element.Rect.ToScreen(element.DrawnArea).Grown(Overhang).Overlaps(View);
}
