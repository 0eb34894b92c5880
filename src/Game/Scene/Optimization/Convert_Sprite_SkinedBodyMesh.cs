namespace Marrowvale.Game.Scene;

/// <summary>Dresses the bending mesh on its node, such as a character's body, in one sprite.</summary>
public class Convert_Sprite_SkinedBodyMesh : Component
{
    public Sprite? m_Sprite;
    public OptimizedSpriteMaterialType m_Type = OptimizedSpriteMaterialType.BodyAndSkirt_Material;

    // Every conversion starts from the authored mesh, whose coordinates still span a whole picture.
    private Mesh? _authored;

    public Sprite? m_LastSprite { get; private set; }

    public override void OnFirstFrame() => Convert();

    public void ConvertObject() => Convert();

    public void Convert()
    {
        if (m_Sprite is null || OptimizationManager.Instance == null)
        {
            return;
        }
        m_LastSprite = m_Sprite;
        if (Get<SkinnedView>() is not { Mesh: { } current } view)
        {
            return;
        }

        var area = m_Sprite.UvRect;
        var mesh = (_authored ??= current).Copy();
        mesh.Uvs = Array.ConvertAll(mesh.Uvs, uv => area.Min + uv * area.Size);
        view.Mesh = mesh;
        view.Material = OptimizationManager.Instance.GetMaterial(m_Type);
        view.OwnMaterial.Texture = mesh.Texture = m_Sprite.Texture;
    }
}
