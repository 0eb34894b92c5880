namespace Marrowvale.Game.Props;

/// <summary>The stored record of how often each hint was asked for: two lists side by side.</summary>
public class HintsManagerData
{
    public List<string> Keys = [];
    public List<int> Counts = [];
}
