namespace Marrowvale.Game.Props;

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
