namespace Marrowvale.Engine.Text;

/// <summary>A family of letters; whatever it lacks, or all of it when not installed, comes from the system.</summary>
public sealed class Font : Asset
{
    public const string DefaultFamily = "Andika";

    public Font(string family = DefaultFamily)
    {
        Family = family;
        Name = family;
    }

    public string Family { get; }
}
