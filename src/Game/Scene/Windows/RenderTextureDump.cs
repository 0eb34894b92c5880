namespace Marrowvale.Game.Scene;

/// <summary>For developers: writes what a camera has drawn into a texture to a PNG file.</summary>
public class RenderTextureDump : Component
{
    public TargetTexture m_Texture = null!;
    public string m_Path = "";

    public static void DumpRenderTexture(TargetTexture rt, string pngOutPath) =>
        AtomicFile.Write(pngOutPath, rt.ToPng());

    public void Dump() => DumpRenderTexture(m_Texture, m_Path);
}
