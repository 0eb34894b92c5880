namespace Marrowvale.Learning.Shell;

/// <summary>The picture of an in-app message in three sizes.</summary>
public sealed class ImageSteps
{
    public string? s2;
    public string? s1;
    public string? s3;
}
