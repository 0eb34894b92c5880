namespace Marrowvale.Learning.Shell.Helpers;

/// <summary>Holds on to a texture that is drawn into.</summary>
public sealed class RenderTextureFix : Component
{
    public TargetTexture? texture;
}
