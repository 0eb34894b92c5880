/*
 * Sets the node's width, height or both from its enabled IMeasured component, but not below
 * SmallestSize.
 */
namespace Marrowvale.Engine.UI.Layouts;

/// <summary>Keeps a rectangle as large as its label or its layout needs.</summary>
public sealed class UiSizeFitter : Component
{
    public bool FitsWidth { get; set; }

    public bool FitsHeight { get; set; }

    public Vec2 SmallestSize { get; set; }

    internal void Fit()
    {
        if (Node.GetEnabled<IMeasured>() is not { } content)
        {
            return;
        }

        // Width goes first because the preferred height can depend on it: a grid may count its
        // columns from it.
        if (FitsWidth)
        {
            Node.UiRect.Width = MathF.Max(content.PreferredWidth, SmallestSize.X);
        }

        if (FitsHeight)
        {
            Node.UiRect.Height = MathF.Max(content.PreferredHeight, SmallestSize.Y);
        }
    }
}
