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

/// <summary>What the ground of a seed place looks like.</summary>
public enum SeedPlaceVisualsType
{
    Hole = 0,
    Grow = 1,
    Closed = 2,
}

/// <summary>The rows in which a bed's seed places were laid out; the running game reads nothing of it.</summary>
public class GardensRedistribution : Component
{
    /// <summary>The place that the others are like.</summary>
    public Node m_Template = null!;
    public SeedPlaceLine[] m_Line = [];
}

/// <summary>A row of evenly spaced seed places, both ends included.</summary>
public class SeedPlaceLine
{
    public Node m_StartPos = null!;
    public Node m_EndPos = null!;
    public int m_Count;
}

/// <summary>Holds the plant of a seed place, whose ground closes when the plant is taken out.</summary>
public class SeedPlaceSnapperHolder : SnapperHolder
{
    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        Run<SeedPlaceVisuals>(ground => ground.SetVisual(SeedPlaceVisualsType.Closed));
    }
}
