namespace Marrowvale.Engine.UI.Layouts;

/// <summary>Content that knows how large a rectangle it needs.</summary>
public interface IMeasured
{
    float PreferredWidth { get; }

    float PreferredHeight { get; }
}
