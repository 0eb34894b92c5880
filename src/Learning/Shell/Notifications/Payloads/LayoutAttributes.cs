/*
 * Receives the layoutAttributes part of an in-app payload; the picture sizes and the two
 * orientations are nested objects that stay null when nothing fills them.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>How an in-app message is laid out and moves.</summary>
public sealed class LayoutAttributes
{
    public int logoHeight;
    public int responsiveThreshold;
    public string? exitAnimation;
    public bool allowLandscape;
    public string? type;
    public string? icon_url;
    public ImageSteps? image_steps;
    public string? close_text;
    public Portrait? portrait;
    public int animDuration;
    public string? entryAnimation;
    public Landscape? landscape;
}
