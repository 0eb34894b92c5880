namespace Marrowvale.Game.Islands.Castle;

/// <summary>One row of the oven's table: a raw thing, and what it can come out as.</summary>
public class ChangableObject
{
    /// <summary>A template's name.</summary>
    public string m_Input = "";

    /// <summary>Of several, the last is never picked.</summary>
    public List<Template> m_Outputs = [];

    public Template GetSource() => m_Outputs[Rng.Range(0, m_Outputs.Count - 1)];
}
