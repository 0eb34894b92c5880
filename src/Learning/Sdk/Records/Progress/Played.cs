namespace Brindle.Core.Entities;

/// <summary>The state of one letter or number in the tracing activity.</summary>
public sealed class Played
{
    public bool locked;
    public int count;
    public string? mainAudioClip;
    public string? phoneticClip;
    public string? letterObjClip;
    public string? imageName;
    public string? objectName;
}
