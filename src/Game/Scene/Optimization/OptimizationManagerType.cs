/*
 * Spawns a template under its own node on the first request, copies the material of the template's
 * sprite, and keeps both until Reset or teardown. Callers share that one copy, so changing it
 * shows on all of them.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Makes one kind of shared material from its template when it is first asked for.</summary>
public class OptimizationManagerType : Component
{
    public const string Folder = "OptimizationMaterials/";

    public OptimizedSpriteMaterialType m_Type;

    private Node? m_Object;
    private Material? m_Material;

    public override void OnTearDown() => Reset();

    public OptimizedSpriteMaterialType GetMaterialType() => m_Type;

    public virtual Material GetMaterial() =>
        m_Material ??= GetMaterialFromSceneObject(m_Object = Catalog.Load<Template>(Folder + m_Type)!.Spawn(Node));

    public virtual Material GetMaterialFromSceneObject(Node go)
    {
        // The template must carry a SpriteView, since its members are read without a check.
        var sample = go.Get<SpriteView>()!;
        var material = sample.Material?.Copy() ?? new();
        material.Texture = sample.Sprite?.Texture ?? material.Texture;
        return material;
    }

    public void Reset()
    {
        m_Object?.Destroy();
        m_Object = null;
        m_Material = null;
    }
}
