namespace Marrowvale.Learning.Shell;

/// <summary>The size of an in-app message on an upright screen.</summary>
public sealed class Portrait
{
    public int height;
}
