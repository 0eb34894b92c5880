namespace Marrowvale.Harness;

public partial class TestWorld
{
    /// <summary>What the window would show now. Read it with ColourAt (0 to 1, from the bottom left) or PixelAt.</summary>
    public PixelTexture Picture(int width = 1280, int height = 720)
    {
        var picture = FrameDrawer.Capture(width, height);
        ThrowFailures();
        return picture;
    }

    public void SavePicture(string pngPath, int width = 1280, int height = 720) =>
        File.WriteAllBytes(pngPath, Picture(width, height).ToPng());

    /// <summary>The colour that a point of the screen has in a picture taken now.</summary>
    public Rgba ColourAt(Vec2 point) => Picture().ColourAt(new(point.X / Screen.Width, point.Y / Screen.Height));
}
