/*
 * Install registers one sprite template for each material type, and AddManager later gives the
 * scene one node for each type under "Optimization".
 */
namespace Marrowvale.Content.Main;

/// <summary>The materials that sprites share once they have been turned into meshes.</summary>
internal static class SharedMaterials
{
    public static void Install()
    {
        foreach (var type in Enum.GetValues<OptimizedSpriteMaterialType>())
        {
            // The key ends in the enum member's name, so renaming a member also renames its
            // template.
            Catalog.AddTemplate(
                OptimizationManagerType.Folder + type,
                () => new Node().Add(() => new SpriteView { Material = new(LookOf(type)) }).Node
            );
        }
    }

    public static void AddManager()
    {
        var node = new Node("Optimization");
        foreach (var type in Enum.GetValues<OptimizedSpriteMaterialType>())
        {
            new Node(type.ToString(), node).Add(() => new OptimizationManagerType { m_Type = type });
        }
        node.Add<OptimizationManager>();
    }

    /// <summary>
    /// A type not named here, including one added later, gets the plain look.
    /// </summary>
    private static Look LookOf(OptimizedSpriteMaterialType type) =>
        type is OptimizedSpriteMaterialType.ClothesTraf2_Material or OptimizedSpriteMaterialType.ColorDragon_Material
            ? Look.TwoColours
            : Look.Plain;
}
