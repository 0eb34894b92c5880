/*
 * Derives a present's look from m_RandomSeed: RefreshColors turns the seed into one number, which
 * picks the three colours and the visible pattern and face nodes. Creation draws a new seed and
 * ApplyState restores a saved one. Both then refresh, as must any other code that sets the seed.
 * The derived class supplies palettes through GetColor, where the base answers white.
 */
namespace Marrowvale.Game.Props;

/// <summary>Gives each present a look of its own, and keeps it.</summary>
public class GiftVisualization : GiftVisualizationBase
{
    private const int Seeds = 10_000_000;

    public Rgba[] m_MainColor = [];
    public Rgba[] m_SecColor = [];
    public Rgba[] m_RuColor = [];

    public override void OnCreate()
    {
        base.OnCreate();
        ChangeSeed();
    }

    /// <summary>
    /// Only the seed is stored, so changing Looks, a palette's length or the order of the nodes can
    /// alter presents already saved.
    /// </summary>
    public override StateMicroSaveData GetState() => new IntMicroSaveData { ValueI = m_RandomSeed };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_RandomSeed = saved.ValueI;
            RefreshColors();
        }
    }

    public override Rgba GetColor(GiftVisualizationColor type, int randomIndex)
    {
        var colours = type switch
        {
            GiftVisualizationColor.Main => m_MainColor,
            GiftVisualizationColor.Sec => m_SecColor,
            _ => m_RuColor,
        };
        // Taking the remainder before Abs keeps negative indices in range: with 4 colours, 57
        // gives 1 and -7 gives 3. The palette must not be empty.
        return colours[Math.Abs(randomIndex % colours.Length)];
    }

    public void ChangeSeed()
    {
        m_RandomSeed = Rng.Range(0, Seeds);
        RefreshColors();
    }
}

/// <summary>The three colours of a present: its paper, its pattern and its ribbon.</summary>
public enum GiftVisualizationColor
{
    Main = 0,
    Sec = 1,
    Ru = 2,
}

/// <summary>Wraps a present: its colours, patterns and face all follow from one seed.</summary>
public class GiftVisualizationBase : InteractableObject
{
    public const string IdleClip = "GiftJump";
    private const int Looks = 100;

    private static readonly Rgba Shade = new(0.6f, 0.6f, 0.6f);

    public Node? m_Body;
    public Node? m_Body2;
    public Node? m_Shadow;
    public Node? m_Shadow2;
    public Node? m_Ru;
    public Node? m_Ru2;
    public Node[] m_TopPatern = [];
    public Node[] m_DownPatern = [];
    public Node[] m_Smiles = [];
    public ClipPlayer m_Animation = null!;
    public int m_RandomSeed;

    public virtual Rgba GetColor(GiftVisualizationColor type, int randomIndex) => Rgba.White;

    public virtual void RefreshColors()
    {
        var look = Rng.FirstFromSeed(m_RandomSeed, Looks);
        // Speed and phase don't follow the seed, so they vary with each refresh.
        if (m_Animation[IdleClip] is { } jump)
        {
            jump.Speed = Rng.Range(0.5f, 1.1f);
            jump.NormalizedTime = Rng.Value;
        }

        var main = GetColor(GiftVisualizationColor.Main, look);
        Paint(main, [m_Body, m_Body2]);
        Paint(GetColor(GiftVisualizationColor.Sec, look), [.. m_DownPatern, .. m_TopPatern]);
        Paint(GetColor(GiftVisualizationColor.Ru, look), [m_Ru, m_Ru2]);
        Paint(main * Shade, [m_Shadow, m_Shadow2]);
        foreach (var choices in (Node[][])[m_DownPatern, m_TopPatern, m_Smiles])
        {
            foreach (var (i, choice) in choices.Index())
            {
                // Leaves one node active per array: look 57 shows index 1 of 4 patterns and index
                // 0 of 3 faces. An empty array never reaches the division.
                choice.SetActive(i == look % choices.Length);
            }
        }
    }

    private static void Paint(Rgba colour, Node?[] parts)
    {
        // Inactive nodes are included because painting comes before the choice of pattern; null
        // parts are skipped.
        foreach (var view in parts.SelectMany(part => part?.GetAllBelow<Drawable>(includeInactive: true) ?? []))
        {
            view.OwnMaterial.Colour = colour;
        }
    }
}
