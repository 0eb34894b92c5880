namespace Marrowvale.Game.Kits;

/// <summary>Paints a garment that is drawn in red, green and blue with three matching colours of the clothes kit.</summary>
public class ClothesColoring : InteractableObject
{
    private const int DrawRange = 1_000_000;

    /// <summary>It colours the marked sprites of its own object.</summary>
    public bool m_AutoSceneObject;

    // All three are keyed by the hash of the material that was found on the view.
    private readonly Dictionary<int, Material> m_Materials = [];
    private readonly Dictionary<int, Material> m_MaterialsStatic = [];
    private readonly Dictionary<int, Material> m_OriginalMaterials = [];
    private readonly List<Node> m_Temps = [];
    private readonly List<Node> m_Group = [];

    public ClothesColoringModel? m_ColorModel { get; private set; }

    public int m_Index { get; protected set; }

    /// <summary>The colour of a kind of part; one that has none yet is given one at random.</summary>
    public static int GetColorIndex(IDictionary<int, int> colors, int type) =>
        colors.TryGetValue(type, out var index) ? index : colors[type] = GetInitialColor(type);

    public static int GetInitialColor(int type) =>
        Rng.Range(0, DrawRange) % ConstructableClothesManager.Instance.GetColorsCount();

    public static void ColorifyFromComposition(Node obj, IDictionary<int, int> colors) =>
        StaticRunChilds<ClothesColoring>(
            obj,
            part =>
                part.Run<CompositorObjectTypeBase>(kind =>
                    part.SetColors(GetColorIndex(colors, kind.GetObjectTypeInt()))
                )
        );

    public override void OnCreate()
    {
        base.OnCreate();
        m_ColorModel = Get<ClothesObjectType>()?.GetColorModel() ?? m_ColorModel;
        if (m_AutoSceneObject)
        {
            AddGroup(Node);
        }
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        m_Materials.Clear();
        m_MaterialsStatic.Clear();
        m_OriginalMaterials.Clear();
    }

    /// <summary>Takes over the marked sprites and the skinned meshes under a node.</summary>
    public void AddGroup(Node t) =>
        Take(t, Within<ConstructableClothesSprite>(t).SelectMany(marker => marker.GetAll<Drawable>()));

    /// <summary>Takes over all sprites and skinned meshes under a node, marked or not.</summary>
    public void AddForColorify(Node? t)
    {
        if (t != null)
        {
            Take(t, Within<SpriteView>(t));
        }
    }

    public void SetColoringModel(ClothesColoringModel? model)
    {
        m_ColorModel = model;
        SetColors(m_Index);
    }

    public void SetColors(int index)
    {
        if (m_ColorModel is not { } model)
        {
            return;
        }

        m_Index = index;
        var tables = ConstructableClothesManager.Instance;
        Paint(
            tables.GetColor(model.Red, index),
            tables.GetColor(model.Green, index),
            tables.GetColor(model.Blue, index)
        );
    }

    public void AddTempSprite(Node go) => m_Temps.Add(go);

    public void CleanTemps()
    {
        m_Temps.ForEach(temp => temp.Destroy());
        m_Temps.Clear();
    }

    /// <summary>Gives the sprites their materials back, and the skinned meshes their neutral colours.</summary>
    public void CleanAfterColorify()
    {
        Paint(new Rgba(1, 0, 0, 1), new Rgba(0, 1, 0, 1), new Rgba(0, 0, 1, 1));
        var sources = m_Materials.ToDictionary(copy => copy.Value, copy => m_OriginalMaterials[copy.Key]);
        foreach (var view in m_Group.SelectMany(Within<SpriteView>))
        {
            if (view.Material is not null && sources.TryGetValue(view.Material, out var source))
            {
                view.Material = source;
            }
        }

        m_Group.Clear();
    }

    private static List<T> Within<T>(Node t)
        where T : class => SceneObjectHelper.FindComponentsWithTreeException<T, ObjectBase>(t);

    private void Take(Node group, IEnumerable<Drawable> sprites)
    {
        m_Group.Add(group);
        foreach (var view in sprites)
        {
            view.Material = view.Material is { } source ? RecolourableFor(source) : null;
        }

        foreach (var material in Within<SkinnedView>(group).Select(view => view.Material).OfType<Material>())
        {
            m_MaterialsStatic.TryAdd(material.GetHashCode(), material);
        }
    }

    /// <summary>This garment's own copy of the material paired with a source; the source itself if it has no pair.</summary>
    private Material RecolourableFor(Material source)
    {
        var key = source.GetHashCode();
        if (
            !m_Materials.ContainsKey(key)
            && ConstructableClothesManager.Instance.GetResultMaterial(source) is var result
            && result != source
        )
        {
            m_Materials[key] = result.Copy();
            m_Materials[key].Texture = source.Texture;
            m_OriginalMaterials[key] = source;
        }

        return m_Materials.GetValueOrDefault(key, source);
    }

    private void Paint(Rgba forRed, Rgba forGreen, Rgba forBlue)
    {
        foreach (var material in m_Materials.Values.Concat(m_MaterialsStatic.Values))
        {
            material
                .Set(MaterialKeys.Colour1, forRed)
                .Set(MaterialKeys.Colour2, forGreen)
                .Set(MaterialKeys.Colour3, forBlue);
        }
    }
}

/// <summary>Marks a sprite that a <see cref="ClothesColoring"/> above it recolours.</summary>
public class ConstructableClothesSprite : Component;

/// <summary>The saved colours of the box in which the clothes kit delivers.</summary>
public class ConstructableGiftVisualization : ClothesColoring
{
    private const int Draws = 10_000_000;

    public override StateMicroSaveData GetState() => new IntMicroSaveData { ValueI = m_Index };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            SetColors(m_Index = saved.ValueI);
        }
    }

    public void Randomize() => m_Index = Rng.Range(0, Draws) % ConstructableClothesManager.Instance.GetColorsCount();
}
