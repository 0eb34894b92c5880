/*
 * Takes tufts off an animal one at a time while held shears overlap its bodies. WoolEffect tracks
 * the overlaps and signs shears on to its WoolCutBodyEffect, whose count decides whether the
 * cutting loop runs. Each turn of the loop asks for the nearest tuft, switches it off and reports
 * the cut through the tuft's parent object, which leads back to the shears. The WoolEntity then
 * fades, shrinks and grows back on its own timers.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>An animal's fleece, which loses its tufts to shears that are held against it.</summary>
public class WoolEffect : InteractableObject
{
    private const float SecondsPerCut = 0.06f;

    /// <summary>Whether the animal has no wool, and only makes the shears throw up flecks in its colours.</summary>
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

        // A set stays in the dictionary after it empties, and the same shears use it again on
        // their next touch.
        if (!m_Bodies.TryGetValue(shears.GetHashCode(), out var touched))
        {
            m_Bodies[shears.GetHashCode()] = touched = [];
        }

        touched.Add(ownCollider.GetHashCode());
        if (m_NoWoolCutEffect)
        {
            ShedFlecks(shears, ownCollider);
        }

        // Only the first body signs the shears on. Across two bodies the count goes 1, 2, 1, 0,
        // and only the 0 signs them off.
        if (touched.Count == 1)
        {
            m_Effect.Remover(add: true, shears);
            RefreshInteraction();
        }
    }

    /// <summary>
    /// Does not ask whether the shears are held, so a pair let go inside the fleece is still signed
    /// off when it leaves.
    /// </summary>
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
        // Takes the tufts present at this moment; one added later is neither cut nor counted until
        // this runs again.
        m_Entities = GetAllBelow<WoolEntity>();
        Array.ForEach(m_Entities, tuft => tuft.SetParent(this));
    }

    public void RefreshInteraction()
    {
        // Keeps it to one loop however many shears arrive. A loop that was running starts its wait
        // afresh.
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
            // Starts no timer, unlike CutMade, so the flecks last until a body is left or the
            // shears are let go.
            shears.ToggleCutFXWithColor(true, m_Gradient);
        }
    }

    private IEnumerator UpdateMethod()
    {
        while (m_Effect.GetActivitiesCount() > 0)
        {
            // Waiting before each search limits the fleece to about 16 tufts a second, however
            // many shears are at work. Shears that are let go but still overlap keep the loop
            // turning without cutting.
            yield return Wait.Seconds(SecondsPerCut);
            if (m_Effect.GetMinDistanceRemoversEntity(m_Entities) is { } tuft)
            {
                tuft.Active(false);
                tuft.GetParentObject()?.Run<CharacterBase>(m_Effect.CutMade);
            }
        }
    }
}

/// <summary>The shears that are at work on one animal.</summary>
public class WoolCutBodyEffect
{
    private const float Reach = 0.3f;

    private readonly List<WoolCutObject> m_Removers = [];

    public virtual void Remover(bool add, WoolCutObject shears)
    {
        if (!add)
        {
            m_Removers.Remove(shears);
        }
        else if (!m_Removers.Contains(shears))
        {
            m_Removers.Add(shears);
        }
    }

    public int GetActivitiesCount() => m_Removers.Count;

    /// <summary>
    /// Mimics are searched only if no ordinary tuft qualifies: an ordinary one at 0.28 wins over a
    /// mimic at 0.05.
    /// </summary>
    public WoolEntity? GetMinDistanceRemoversEntity(WoolEntity[] tufts) =>
        GetNearest(tufts, mimics: false) ?? GetNearest(tufts, mimics: true);

    /// <summary>The grown tuft of one kind that is nearest to any shears, if it is in their reach.</summary>
    public WoolEntity? GetNearest(WoolEntity[] tufts, bool mimics)
    {
        var nearest = (WoolEntity?)null;
        var least = Reach;
        foreach (var shears in m_Removers)
        {
            foreach (var tuft in tufts)
            {
                if (shears == null || !shears.IsCutting || !tuft.IsOn() || tuft.IsMinic() != mimics)
                {
                    continue;
                }

                // Measured in the plane, so a difference in depth does not put a tuft out of
                // reach.
                var distance = Vec2.Distance(shears.Node.Position.XY, tuft.Node.Position.XY);
                if (distance < least)
                {
                    nearest = tuft;
                    least = distance;
                }
            }
        }

        return nearest;
    }

    public void CutMade(CharacterBase character) =>
        m_Removers.FindAll(shears => shears != null && shears.IsCutting).ForEach(shears => shears.CutMade(character));
}

/// <summary>One tuft of wool, which fades when it is cut and grows back by itself.</summary>
public class WoolEntity : InteractableObject
{
    private const float Opaque = 255;
    private const float FadePerSecond = 300;
    private const float CutScale = 0.5f;
    private const float GrowthPerSecond = 0.7f;

    /// <summary>Whether the tuft is cut only when no ordinary one is in reach.</summary>
    public bool m_Minic;

    private SpriteView? m_Sprite;
    private float m_Scale = 1;
    private float m_ScaleTarget = 1;
    private Vec3 m_CurScale = Vec3.One;
    private float m_Alpha = Opaque;
    private float m_AlphaTarget = Opaque;
    private Rgba m_Color = Rgba.White;
    private bool m_On = true;

    public WoolEffect? m_Parent { get; private set; }

    public override void OnFirstFrame()
    {
        m_Sprite = Get<SpriteView>();
        JumpToTargets();
    }

    public override void OnActivate()
    {
        // The sprite is found on the first frame; an activation before that has nothing to show.
        if (m_Sprite != null)
        {
            JumpToTargets();
            // A cut tuft gets a whole new wait here. For a grown one the wait ends in
            // Active(true), which returns at once.
            StartRoutine(AutoUpdateMethod());
        }
    }

    public void Active(bool on)
    {
        if (on == m_On)
        {
            return;
        }

        // Changes before the fade starts, so the next search already passes over a tuft that is
        // still fading.
        m_On = on;
        // Also ends older fades, which would read the new targets too and move the tuft at double
        // speed.
        StopAllRoutines();
        (m_AlphaTarget, m_ScaleTarget) = on ? (Opaque, 1f) : (0f, CutScale);
        StartRoutine(AlphaMethod());
        StartRoutine(ScaleMethod());
        Node.PlaySound(ForestSounds.Putos, 0, new AudioPitch(Rng.Range(1.1f, 2f)));
        if (!on)
        {
            StartRoutine(AutoUpdateMethod());
        }
    }

    public bool IsOn() => m_On;

    public bool IsMinic() => m_Minic;

    public void SetParent(WoolEffect parent) => m_Parent = parent;

    public void SetScale(float s)
    {
        m_CurScale = new(s, s, 1);
        RefreshScale();
    }

    public void SetAlpha(byte a)
    {
        // Opaque is a float, so 51 gives 0.2 and not the 0 of a whole-number division.
        m_Color = m_Color.WithAlpha(a / Opaque);
        if (m_Sprite != null)
        {
            m_Sprite.Tint = m_Color;
            m_Sprite.Enabled = a != 0;
        }
    }

    private void RefreshScale() => Node.LocalScale = m_CurScale;

    /// <summary>
    /// Adding 0.5 rounds to the nearest byte: 127.6 shows as 128, and 255 stays 255. The field
    /// keeps the fraction, so small steps are not lost between frames.
    /// </summary>
    private void ShowAlpha(float alpha) => SetAlpha((byte)((m_Alpha = alpha) + 0.5f));

    private void JumpToTargets()
    {
        ShowAlpha(m_AlphaTarget);
        SetScale(m_Scale = m_ScaleTarget);
    }

    private IEnumerator AlphaMethod()
    {
        // The exact comparison relies on MoveTowards stopping on the target. A full fade takes 255
        // / 300 = 0.85 seconds, a little longer than the 0.71 that the scale needs from 1 to 0.5.
        while (m_Alpha != m_AlphaTarget)
        {
            ShowAlpha(Maths.MoveTowards(m_Alpha, m_AlphaTarget, FadePerSecond * Clock.Delta));
            yield return null;
        }
    }

    private IEnumerator ScaleMethod()
    {
        while (m_Scale != m_ScaleTarget)
        {
            SetScale(m_Scale = Maths.MoveTowards(m_Scale, m_ScaleTarget, GrowthPerSecond * Clock.Delta));
            yield return null;
        }
    }

    private IEnumerator AutoUpdateMethod()
    {
        // The random wait spreads out the regrowth of tufts that were cut together.
        yield return Wait.Seconds(m_Minic ? Rng.Range(15, 35) : Rng.Range(12, 45));
        Active(true);
    }
}
