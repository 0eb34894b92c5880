namespace Marrowvale.Game.Props;

/// <summary>Something built from parts in which each type of part has a colour.</summary>
public class ColorComposition : CompositorCompositionRoot
{
    [Transient]
    public readonly Dictionary<int, int> m_Colors = [];

    /// <summary>The station, while it is open.</summary>
    [Transient]
    public ColorCompositor? m_Compositor;

    public override void ApplyState(StateMicroSaveData data) =>
        (data as ColorCompositionMicroSaaveData)?.Fill(m_Colors);

    public override StateMicroSaveData? GetState() => ColorCompositionMicroSaaveData.Of(m_Colors);

    public override void PostLoad()
    {
        base.PostLoad();
        RefreshColors();
    }

    public override void StartCompositor(Compositor c, Node parent)
    {
        base.StartCompositor(c, parent);
        m_Compositor = c as ColorCompositor;
        RefreshColors();
    }

    public override void StopCompositor()
    {
        base.StopCompositor();
        m_Compositor = null;
        RefreshColors();
    }

    /// <summary>Colours its own parts, and the one on a finger.</summary>
    public virtual void RefreshColors()
    {
        Colorify(Node);
        foreach (var drag in RegisterManager.Find<DragObjectsRegistrator>()?.GetObjectsArrayCopy() ?? [])
        {
            Colorify(drag.GetTransform());
        }
    }

    /// <summary>Gives the parts at and under a node their colours.</summary>
    public virtual void Colorify(Node obj) { }

    public virtual int GetInitialColor(int type) => 0;

    public int GetColorIndex(int type) =>
        m_Colors.TryGetValue(type, out var index) ? index : m_Colors[type] = GetInitialColor(type);

    public void SetColorIndex(int type, int index)
    {
        m_Colors[type] = index;
        RefreshColors();
    }

    public void RandomizeColors()
    {
        foreach (var type in m_Colors.Keys.ToArray())
        {
            m_Colors[type] = GetInitialColor(type);
        }
        RefreshColors();
    }
}

/// <summary>The colour index of each type of part, as two arrays side by side.</summary>
public class ColorCompositionMicroSaaveData : StateMicroSaveData
{
    public int[] Type = [];
    public int[] Index = [];

    public static ColorCompositionMicroSaaveData Of(IDictionary<int, int> colors) =>
        new() { Type = [.. colors.Keys], Index = [.. colors.Values] };

    /// <summary>Replaces what a map holds; a type listed twice keeps its last index.</summary>
    public void Fill(IDictionary<int, int> colors)
    {
        colors.Clear();
        foreach (var (type, index) in Type.Zip(Index))
        {
            colors[type] = index;
        }
    }
}
