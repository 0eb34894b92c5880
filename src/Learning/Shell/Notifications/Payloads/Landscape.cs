namespace Marrowvale.Learning.Shell;

/// <summary>The size of an in-app message on a wide screen.</summary>
public sealed class Landscape
{
    public int height;
}
