namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>An animal's fleece, which loses its tufts to shears that are held against it.</summary>
public class WoolEffect : InteractableObject
{
    private const float SecondsPerCut = 0.06f;

    /// <summary>It has no wool, and only makes the shears throw up flecks in its colours.</summary>
    public bool m_NoWoolCutEffect;
    public Rgba m_Color = Rgba.White;

    /// <summary>Even steps of colour, of which each fleck takes one.</summary>
    public Rgba[] m_Gradient = [];

    private readonly WoolCutBodyEffect m_Effect = new();

    /// <summary>For each pair of shears, the bodies that it overlaps; all by hash code.</summary>
    private readonly Dictionary<int, HashSet<int>> m_Bodies = [];
    private WoolEntity[] m_Entities = [];

    public override void OnCreate() => AutoFoundEntities();

    public override void OnActivate() => RefreshInteraction();

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.GetRoot().OrNull()?.Get<WoolCutObject>() is not { IsCutting: true } shears)
        {
            return;
        }

        if (!m_Bodies.TryGetValue(shears.GetHashCode(), out var touched))
        {
            m_Bodies[shears.GetHashCode()] = touched = [];
        }

        touched.Add(ownCollider.GetHashCode());
        if (m_NoWoolCutEffect)
        {
            ShedFlecks(shears, ownCollider);
        }

        if (touched.Count == 1)
        {
            m_Effect.Remover(add: true, shears);
            RefreshInteraction();
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (
            p.GetRoot().OrNull()?.Get<WoolCutObject>() is not { } shears
            || !m_Bodies.TryGetValue(shears.GetHashCode(), out var touched)
        )
        {
            return;
        }

        touched.Remove(ownCollider.GetHashCode());
        if (m_NoWoolCutEffect)
        {
            shears.ToggleCutFX(false);
        }

        if (touched.Count == 0)
        {
            m_Effect.Remover(add: false, shears);
            RefreshInteraction();
        }
    }

    public void SetGradientColors(Rgba c1, Rgba c2) => m_Gradient = [c1, c2];

    public Rgba GetColor() => m_Color;

    public int GetEntitiesCount() => m_Entities.Length;

    public void AutoFoundEntities()
    {
        m_Entities = GetAllBelow<WoolEntity>();
        Array.ForEach(m_Entities, tuft => tuft.SetParent(this));
    }

    public void RefreshInteraction()
    {
        StopAllRoutines();
        if (m_Entities.Length > 0 && m_Effect.GetActivitiesCount() > 0)
        {
            StartRoutine(UpdateMethod());
        }
    }

    private void ShedFlecks(WoolCutObject shears, PhysicsBody ownCollider)
    {
        Log.Debug("Testin: " + ownCollider.Node.Name);
        var coat = ownCollider.GetRoot().Get<HorseBrushEffect>();
        Log.Debug("HBE? : " + coat);
        if (coat != null)
        {
            shears.ToggleCutFXWithColor(true, m_Gradient);
        }
    }

    private IEnumerator UpdateMethod()
    {
        while (m_Effect.GetActivitiesCount() > 0)
        {
            yield return Wait.Seconds(SecondsPerCut);
            if (m_Effect.GetMinDistanceRemoversEntity(m_Entities) is { } tuft)
            {
                tuft.Active(false);
                tuft.GetParentObject()?.Run<CharacterBase>(m_Effect.CutMade);
            }
        }
    }
}
