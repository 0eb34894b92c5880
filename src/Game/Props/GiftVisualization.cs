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
        return colours[Math.Abs(randomIndex % colours.Length)];
    }

    public void ChangeSeed()
    {
        m_RandomSeed = Rng.Range(0, Seeds);
        RefreshColors();
    }
}
