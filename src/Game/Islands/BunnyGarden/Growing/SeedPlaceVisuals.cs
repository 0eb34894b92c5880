namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The ground of a seed place: closed, dug, or heaped round a plant.</summary>
public class SeedPlaceVisuals : InteractableObject
{
    private const int Draws = 1_000_000;
    private const int PlacesPerHole = 4;
    private const int None = -1;

    /// <summary>All of these show together.</summary>
    public Node[] m_Hole = [];
    public Node[] m_Ground = [];
    public Node[] m_Grow = [];
    public ClipPlayer m_JumpAnimation = null!;
    public SeedPlaceVisualsType m_State;
    public int m_Index;

    public void SetVisual(SeedPlaceVisualsType state)
    {
        m_State = state;
        m_Index = state switch
        {
            SeedPlaceVisualsType.Closed => Rng.Range(0, Draws) % m_Ground.Length,
            SeedPlaceVisualsType.Grow => Rng.Range(0, Draws) % m_Grow.Length,
            _ => 0,
        };
        Array.ForEach(m_Hole, part => part.SetActive(state == SeedPlaceVisualsType.Hole));
        m_Ground.ShowOnly(state == SeedPlaceVisualsType.Closed ? m_Index : None);
        m_Grow.ShowOnly(state == SeedPlaceVisualsType.Grow ? m_Index : None);
    }

    public void RandomizeState() =>
        SetVisual(Rng.Range(0, Draws) % PlacesPerHole == 0 ? SeedPlaceVisualsType.Hole : SeedPlaceVisualsType.Closed);

    public void StartGrow() => SetVisual(SeedPlaceVisualsType.Grow);

    public bool CanDig() => m_State == SeedPlaceVisualsType.Closed;

    public void Jump()
    {
        m_JumpAnimation.Stop();
        m_JumpAnimation.Play();
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = (int)m_State };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            SetVisual((SeedPlaceVisualsType)saved.ValueI);
        }
    }
}
