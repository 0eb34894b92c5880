/*
 * Keeps a gem's shape, colour and size as plain values and builds its picture from them.
 * CreateDiamond replaces the spawned picture under m_Scale, and ChangeSize scales that parent, so
 * either can change without the other. CreateVisualization runs both from the stored fields, as
 * ApplyState needs after a load, while CreateRandomDiamond draws new values first. GetState writes
 * the enums as integers, which ApplyState casts back.
 */
namespace Marrowvale.Game.Props;

/// <summary>A diamond's shape, colour and size.</summary>
public class DiamondMicroSaveData : StateMicroSaveData
{
    public int Shape;
    public int Color;
    public int Size;
}

/// <summary>A gem from the mine, in one of ten shapes, six colours and three sizes.</summary>
public class Diamond : InteractableObject
{
    private const int LargestDraw = 1_000_000;

    /// <summary>The number of shapes, which are counted from 1.</summary>
    public static readonly int Size_Count = 10;

    public float m_InitialScale = 1;
    public int m_DiamondShape = 1;
    public DiamondColors m_DiamondColor;
    public DiamondSize m_DiamondSize = DiamondSize.Normal;

    /// <summary>The parent of the picture; its scale is the size.</summary>
    public Node m_Scale = null!;
    public Node? m_Shape;

    /// <summary>
    /// The names are part of the resource path in PathOf and the numbers are what a save holds, so
    /// renaming or reordering members breaks pictures or changes saved gems.
    /// </summary>
    public enum DiamondColors
    {
        Purple,
        Green,
        Yellow,
        Red,
        Blue,
        Turq,
    }

    /// <summary>
    /// The laser steps to the next size by adding 1 to the number, so the order must run from small
    /// to big.
    /// </summary>
    public enum DiamondSize
    {
        Small,
        Normal,
        Big,
    }

    /// <summary>Where the picture of a shape in a colour is among the resources.</summary>
    public static string PathOf(int shape, DiamondColors color) =>
        FormattableString.Invariant($"DiamondShapes/Diamond_{shape}_{color}");

    public override StateMicroSaveData? GetState() =>
        new DiamondMicroSaveData
        {
            Shape = m_DiamondShape,
            Color = (int)m_DiamondColor,
            Size = (int)m_DiamondSize,
        };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is DiamondMicroSaveData saved)
        {
            m_DiamondShape = saved.Shape;
            (m_DiamondColor, m_DiamondSize) = ((DiamondColors)saved.Color, (DiamondSize)saved.Size);
            CreateVisualization();
        }
    }

    public void CreateDiamond(int shape, DiamondColors color)
    {
        // Shape 0 becomes 1 and shape 12 becomes 10, so the path stays within the numbered shapes.
        m_DiamondShape = Math.Clamp(shape, 1, Size_Count);
        m_DiamondColor = color;
        if (m_Shape != null)
        {
            SceneObjectHelper.SafeDestroyObject(m_Shape);
        }

        var path = PathOf(m_DiamondShape, color);
        m_Shape = Catalog.Load<Template>(path)?.Spawn(m_Scale);
        // With no template the gem keeps its new shape and colour but has no picture.
        if (m_Shape == null)
        {
            EngineLog.Error($"There is no template {path}.");
        }
    }

    public void ChangeSize(DiamondSize s)
    {
        m_DiamondSize = s;
        // With an initial scale of 2, Small gives 1.5, Normal 2 and Big 3; an unknown value is
        // stored but leaves the scale alone.
        m_Scale.LocalScale = s switch
        {
            DiamondSize.Small => Vec3.One * (0.75f * m_InitialScale),
            DiamondSize.Normal => Vec3.One * m_InitialScale,
            DiamondSize.Big => Vec3.One * (1.5f * m_InitialScale),
            _ => m_Scale.LocalScale,
        };
    }

    public void CreateVisualization()
    {
        CreateDiamond(m_DiamondShape, m_DiamondColor);
        ChangeSize(m_DiamondSize);
    }

    /// <summary>For rewards and finds. The last shape is never one of them: it comes only from the mine.</summary>
    public void CreateRandomDiamond()
    {
        var color = Draw<DiamondColors>();
        CreateDiamond(Rng.Range(1, Size_Count), color);
        ChangeSize(Draw<DiamondSize>());
    }

    public int GetShape() => m_DiamondShape;

    public DiamondColors GetColor() => m_DiamondColor;

    public DiamondSize GetSize() => m_DiamondSize;

    public Rgba GetColorStruct() =>
        m_DiamondColor switch
        {
            DiamondColors.Purple => Rgba.FromBytes(255, 113, 248),
            DiamondColors.Green => Rgba.FromBytes(188, 255, 28),
            DiamondColors.Yellow => Rgba.FromBytes(255, 238, 28),
            DiamondColors.Red => Rgba.FromBytes(255, 117, 79),
            DiamondColors.Blue => Rgba.FromBytes(47, 226, 255),
            DiamondColors.Turq => Rgba.FromBytes(40, 255, 215),
            _ => Rgba.White,
        };

    private static T Draw<T>()
        where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        // The remainder brings any draw into the list: 7 over the six colours gives index 1, which
        // is Green.
        return values[Rng.Range(0, LargestDraw) % values.Length];
    }
}
