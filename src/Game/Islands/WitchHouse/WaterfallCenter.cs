namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Decides what comes down the waterfall: cream, mud with leaves, or water.</summary>
public class WaterfallCenter : InteractableObject
{
    public const int Cream = 0;
    public const int Mud = 1;
    public const int Water = 2;

    /// <summary>One for each mode.</summary>
    public Node[] m_FallsGmeObjects = [];
    public Node[] m_ParticlesGmeObjects = [];

    /// <summary>The places for bathers are below it.</summary>
    public Node m_SnapperHolderTransform = null!;
    public int m_CurIndex;

    public static BathFunction GetFunction(int index) =>
        index switch
        {
            Cream => new PutosFunction(PutosSpriteType.Cream),
            Mud => new PutosFunction(PutosSpriteType.DirtLeaves),
            Water => new WaterFunction(),
            _ => new BathFunction(),
        };

    public override void ResetState()
    {
        base.ResetState();
        m_CurIndex = Cream;
        Refresh();
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_CurIndex };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_CurIndex = saved.ValueI;
            Refresh();
        }
    }

    public void Switch(int direction)
    {
        m_CurIndex += direction;
        Refresh();
    }

    public void Refresh()
    {
        if (m_FallsGmeObjects.Length is > 0 and var modes)
        {
            m_CurIndex = (m_CurIndex % modes + modes) % modes;
        }

        m_FallsGmeObjects.ShowOnly(m_CurIndex);
        m_ParticlesGmeObjects.ShowOnly(m_CurIndex);

        // A function counts its calls. Shared by two or three bathers, its turn would always fall to the same one.
        foreach (var place in m_SnapperHolderTransform.GetAllBelow<WaterFallSH>(includeInactive: true))
        {
            place.SetFunction(GetFunction(m_CurIndex));
        }
    }
}
