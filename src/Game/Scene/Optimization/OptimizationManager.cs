/*
 * Keeps a lookup from each kind to the child component that makes its material. OnCreate fills it,
 * so GetMaterial needs that to have run and throws for a kind that has no child. A child builds
 * its material on the first request and returns the same object until Reset.
 */
namespace Marrowvale.Game.Scene;

/// <summary>The kinds of material that converted sprites share. Each is named after its resource.</summary>
public enum OptimizedSpriteMaterialType
{
    DefaultSprite_Material = 0,
    BodyAndSkirt_Material = 1,
    ClothesTraf2_Material = 2,
    ColorDragon_Material = 3,
    Svg_Material = 4,
    RovidavInterior_Material = 5,
}

/// <summary>Hands out one shared material of each kind.</summary>
public class OptimizationManager : AdvancedBehaviour_Old
{
    public static OptimizationManager Instance = null!;

    private readonly Dictionary<OptimizedSpriteMaterialType, OptimizationManagerType> m_Materials = [];

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        // If two children report the same kind, the later one replaces the earlier.
        RunChilds<OptimizationManagerType>(kind => m_Materials[kind.GetMaterialType()] = kind);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public Material GetMaterial(OptimizedSpriteMaterialType type) => m_Materials[type].GetMaterial();

    public void Reset()
    {
        foreach (var kind in m_Materials.Values)
        {
            kind.Reset();
        }
    }
}

/// <summary>Makes one kind of shared material from its template when it is first asked for.</summary>
public class OptimizationManagerType : Component
{
    /// <summary>
    /// The enum member's name completes this path, as in OptimizationMaterials/Svg_Material, so a
    /// renamed member needs a renamed resource.
    /// </summary>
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
        var sample = go.Get<SpriteView>()!;
        var material = sample.Material?.Copy() ?? new();
        // The sprite's texture wins; the copied material keeps its own only when the sprite gives
        // none.
        material.Texture = sample.Sprite?.Texture ?? material.Texture;
        return material;
    }

    public void Reset()
    {
        // Forgetting both fields makes the next GetMaterial spawn the template again. Objects that
        // hold the old material are not updated here.
        m_Object?.Destroy();
        m_Object = null;
        m_Material = null;
    }
}
