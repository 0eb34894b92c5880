namespace Marrowvale.Learning.Shell;

/// <summary>A value that the sender added; one whose key holds "Screen" names the screen to open.</summary>
public sealed class CustomData
{
    public string? key;
    public string? value;
}
