namespace Marrowvale.Learning.Shell;

/// <summary>Holds on to a texture that is drawn into.</summary>
public sealed class RenderTextureFix : Component
{
    public TargetTexture? texture;
}
