namespace Marrowvale.Game.Scene;

// Converters of sprites into meshes, which this renderer does not need.

/// <summary>Lets the line or mesh on its node show one sprite.</summary>
public class Convert_Sprite_MaterialWithOffset : Component
{
    public Sprite m_Sprite = null!;
    public bool m_FlipY;

    public override void OnFirstFrame() => Convert();

    public void Convert()
    {
        if (Get<Drawable>()?.OwnMaterial is { } material)
        {
            var area = m_Sprite.UvRect;
            material.Texture = m_Sprite.Texture;
            material.TextureOffset = new(area.Left, m_FlipY ? area.Top : area.Bottom);
            material.TextureScale = new(area.Width, m_FlipY ? -area.Height : area.Height);
        }
    }
}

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

/// <summary>Turns every sprite below it into a mesh when play starts, and then goes.</summary>
public class InstantSpriteToMeshOptimization : SpriteToMeshOptimization
{
    public OptimizedSpriteMaterialType m_Type;

    public override void OnFirstFrame()
    {
        foreach (var view in GetAllBelow<SpriteView>().Where(view => !view.Node.Has<InstantSpriteToMeshSkip>()))
        {
            Optimize(view.Node, useSameSceneObject: true, m_Type);
        }
        Destroy();
    }
}

/// <summary>On a sprite that must stay a sprite, because code swaps or tints it.</summary>
public class InstantSpriteToMeshSkip : Component;

/// <summary>Turns a sprite into a mesh that looks the same, with a shared material and its tint in the vertices.</summary>
public class SpriteToMeshOptimization : InteractableObject
{
    private const string MeshObject = "MeshObject";

    /// <summary>What the last conversion made.</summary>
    public MeshView? m_MeshRenderer { get; private set; }

    /// <param name="t">The node with the sprite.</param>
    /// <param name="useSameSceneObject">The mesh replaces the sprite; otherwise it goes on a child and the sprite is hidden.</param>
    /// <param name="type">The material to share.</param>
    public void Optimize(Node t, bool useSameSceneObject, OptimizedSpriteMaterialType type)
    {
        Log.Debug("sprite to mesh");
        if (!t.TryGet<SpriteView>(out var view))
        {
            Log.Warning("Sprite renderer is missing " + t.Name);
        }
        else if (view.Sprite is { Texture: VectorTexture } sprite)
        {
            Replace(
                view,
                sprite,
                useSameSceneObject ? t : new Node(MeshObject, t),
                OptimizationManager.Instance.GetMaterial(type)
            );
        }
        else if (view.Sprite is not null)
        {
            Log.Warning("Sprite not packed " + t.Name, t);
        }
    }

    public void RemoveMeshObject(SpriteView r)
    {
        foreach (var child in r.Node.ChildrenSnapshot().Where(child => child.Name == MeshObject))
        {
            SceneObjectHelper.SafeDestroyObject(child);
        }
    }

    /// <summary>A mesh cannot flip, so each mirroring becomes a half turn of the node.</summary>
    private static void TurnInPlaceOfFlips(SpriteView view)
    {
        var node = view.Node;
        var scale = node.LocalScale * new Vec3(view.FlipX ? -1 : 1, view.FlipY ? -1 : 1, 1);
        // The half turns come first, as the mirrorings did, or a tilted sprite would lean the other way.
        node.Turn(new(scale.Y < 0 ? 180 : 0, scale.X < 0 ? 180 : 0, 0));
        node.LocalScale = new(MathF.Abs(scale.X), MathF.Abs(scale.Y), scale.Z);
        view.FlipX = false;
        view.FlipY = false;
    }

    private void Replace(SpriteView view, Sprite sprite, Node target, Material material)
    {
        var mesh = sprite.ToMesh();
        mesh.Colours = [.. mesh.Vertices.Select(_ => view.Tint.ToEightBits())];
        m_MeshRenderer = target.Add(() =>
            new MeshView
            {
                Mesh = mesh,
                Material = material,
                SortingOrder = view.SortingOrder,
                Masking = view.Masking,
            }
        );
        TurnInPlaceOfFlips(view);
        view.Enabled = false;
        if (target == view.Node)
        {
            view.Destroy();
        }
    }
}

/// <summary>A packer that also thickens each piece a little, so that no cracks show, and welds its twin vertices.</summary>
public class SvgCombinerPacker : InstantSvgPolygonToMeshOptimization
{
    public static float NormalLength = 0.0085f;

    public static void Optimize(List<Vec3> vectors, List<Vec3> normals, List<Rgba> colors, List<int> triangles)
    {
        var kept = new List<(Vec3 Position, Rgba Colour)>();
        var newIndex = new int[vectors.Count];
        for (var i = 0; i < vectors.Count; i++)
        {
            var position = vectors[i] + normals[i] * NormalLength;
            var colour = colors[i];
            newIndex[i] = kept.FindIndex(other => other.Position == position && other.Colour == colour);
            if (newIndex[i] < 0)
            {
                newIndex[i] = kept.Count;
                kept.Add((position, colour));
            }
        }

        for (var i = 0; i < triangles.Count; i++)
        {
            triangles[i] = newIndex[triangles[i]];
        }
        vectors.Clear();
        colors.Clear();
        normals.Clear();
        vectors.AddRange(kept.Select(vertex => vertex.Position));
        colors.AddRange(kept.Select(vertex => vertex.Colour));
    }

    public override void BeforeSetMesh(OptimizationMeshContainer container)
    {
        var vertices = container.Vectors.ToList();
        var colours = container.Colors.ToList();
        var triangles = container.Triangles.ToList();
        Optimize(vertices, [.. container.Normals ?? new Vec3[vertices.Count]], colours, triangles);
        container.Vectors = [.. vertices];
        container.Colors = [.. colours];
        container.Triangles = [.. triangles];
        container.Normals = null;
    }
}

// Helpers for making content, which is drawn and written by now.

/// <summary>A note for art tools on a combined piece: the names of its mesh and of the description it was made from.</summary>
public class SvgCombiner : Component
{
    public string m_Mesh = "";
    public string m_Structure = "";

    public void SetInfo(string m, string s)
    {
        m_Mesh = m;
        m_Structure = s;
    }
}

/// <summary>A note for art tools on a piece that went into a combined one: which drawing it is.</summary>
public class SvgCombinerRenderer : Component
{
    public static string Destination = "Intro";

    public string m_AssetName = "";
    public int m_AssetId;
    public string m_GuiId = "";
}

/// <summary>A note for art tools on vector art that stands in for a baked picture.</summary>
public class SvgToPngRestoreMark : Component;
