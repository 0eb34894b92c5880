namespace Marrowvale.Engine.Platform;

/// <summary>Copy and paste. Without a window the text is only kept in memory.</summary>
public static class Clipboard
{
    public static IClipboard Host { get; set; } = new InMemory();

    public static string Text
    {
        get => Host.Text;
        set => Host.Text = value;
    }

    private sealed class InMemory : IClipboard
    {
        public string Text { get; set; } = "";
    }
}
