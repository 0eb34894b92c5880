/*
 * Keeps a character's patch slots in step with the bath tools that touch it. Contacts are counted
 * per tool body in two tables: the first contact puts the tool to work on the effects, the last
 * one to end takes it off, and both then refresh. A refresh starts Scrub, which changes at most
 * one slot a frame, and FollowPatches, which lets the effects move their particles. Slots come in
 * through TakeEntities, and until then there is nothing to act on. Public methods also cover or
 * clear slots directly, without a tool.
 */
namespace Marrowvale.Game.Characters;

/// <summary>The foam and dirt on one body: soap adds patches, a sponge wipes them off. None of it is saved.</summary>
public class BubblesEffect : InteractableObject
{
    public const float CelebrationDelay = 0.5f;

    private const float LaughDelay = 1.5f;

    /// <summary>
    /// The order of insertion matters: ChangeOnePatch walks the kinds from the first and stops at
    /// the first one that has something to do.
    /// </summary>
    private readonly OrderedDictionary<PutosSpriteType, BodyEffect> m_Effects = [];

    // For each body of a tool, the character's own bodies that it touches.
    private readonly Dictionary<PhysicsBody, HashSet<PhysicsBody>> m_SoapingEnters = [];
    private readonly Dictionary<PhysicsBody, HashSet<PhysicsBody>> m_SpongingEnters = [];
    private Putos[] m_Entities = [];
    private Routine? m_ParticlesRoutine;

    public override void OnCreate()
    {
        m_Effects[PutosSpriteType.Putos] = new DirtBodyEffect<BubblesController>(PutosSpriteType.Putos);
        m_Effects[PutosSpriteType.DirtLeaves] = new DirtBodyEffect<SmellParticlesController>(
            PutosSpriteType.DirtLeaves
        );
        m_Effects[PutosSpriteType.Hearts] = new BodyEffect();
        m_Effects[PutosSpriteType.Web] = new BodyEffect();
        m_Effects[PutosSpriteType.Fish] = new DirtBodyEffect<StinkParticlesController>(PutosSpriteType.Fish);
        m_Effects[PutosSpriteType.Cream] = new DirtBodyEffect<Cream1Controller>(PutosSpriteType.Cream);
        m_Effects[PutosSpriteType.Warms] = new BodyEffect();
        m_Effects[PutosSpriteType.Flys] = new BodyEffect();
        AutoFoundEntities();
    }

    public override void OnActivate() => Refresh();

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        var changed = false;
        foreach (var tool in p.GetRoot().GetAll<BathTool>().Where(tool => tool.m_Pressed))
        {
            // TryAdd succeeds for the first contact of this body, so a sponge that touches an arm
            // and then the chest is put to work once; the second contact just joins the set.
            if (ContactsOf(tool).TryAdd(p, []))
            {
                Employ(tool, true);
                changed = true;
            }

            ContactsOf(tool)[p].Add(ownCollider);
        }

        if (changed)
        {
            Refresh();
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p == null || ownCollider == null || p.GetRoot() == null)
        {
            return;
        }

        var changed = false;
        // The pressed state is not asked here, so a tool let go while still touching is taken off
        // all the same.
        foreach (var tool in p.GetRoot().GetAll<BathTool>())
        {
            // With arm and chest in the set, leaving the arm keeps one entry and changes nothing;
            // leaving the chest empties the set and ends the work.
            if (ContactsOf(tool).TryGetValue(p, out var touched) && touched.Remove(ownCollider) && touched.Count == 0)
            {
                ContactsOf(tool).Remove(p);
                Employ(tool, false);
                changed = true;
            }
        }

        if (changed)
        {
            Refresh();
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        foreach (var effect in m_Effects.Values)
        {
            effect.Reset();
        }

        StopAllRoutines();
        m_ParticlesRoutine = null;
    }

    public override void PostLoad()
    {
        base.PostLoad();
        RefreshParticles();
    }

    /// <summary>Takes charge of the slots that are on the body now.</summary>
    public void AutoFoundEntities() => TakeEntities(GetAllBelow<Putos>());

    public void TakeEntities(Putos[] slots)
    {
        m_Entities = slots;
        Array.ForEach(m_Entities, slot => slot.SetParent(this));
    }

    public void ForgetEntities() => m_Entities = [];

    public void RefreshInteraction()
    {
        // This stops FollowPatches as well as Scrub, which is why Refresh calls RefreshParticles
        // after this method and not before.
        StopAllRoutines();
        if (m_Entities.Length > 0 && m_Effects.Values.Sum(effect => effect.GetActivitiesCount()) > 0)
        {
            StartRoutine(Scrub());
        }
    }

    public void RefreshParticles()
    {
        var any = false;
        foreach (var (kind, effect) in m_Effects)
        {
            // A kind is told to stop as well as to start, so this has to run after slots change
            // kind for the particles to match.
            var shows = Array.Exists(m_Entities, slot => slot.GetSpriteType() == kind);
            effect.SetParticles(shows, this);
            any |= shows;
        }

        SetParticles(any);
    }

    public void SetParticles(bool on)
    {
        // Stopping the old routine first keeps a repeated call from running two followers at once.
        StopRoutine(m_ParticlesRoutine);
        m_ParticlesRoutine = on ? StartRoutine(FollowPatches()) : null;
    }

    public bool HasBodyEffect() => Array.Exists(m_Entities, slot => slot.IsOn());

    public void RemoveAllEntities() => Array.ForEach(m_Entities, slot => slot.Active(PutosSpriteType.None));

    /// <summary>
    /// With no covered slot MaxBy yields null and nothing happens.
    /// </summary>
    public void RemoveSingleBubbleEntityFromTop() =>
        m_Entities.Where(slot => slot.IsOn()).MaxBy(slot => slot.Node.Position.Y)?.Active(PutosSpriteType.None);

    /// <summary>Covers the first free slot or, failing that, the first of another kind.</summary>
    public void AddRandomBubbleEntity(PutosSpriteType kind)
    {
        // The choice goes by array order. With slots holding Putos, None and Fish and the kind
        // Cream, repeated calls cover the second slot, then the first, then the third; after that
        // both searches find nothing and the call has no effect.
        var chosen =
            Array.Find(m_Entities, slot => !slot.IsOn())
            ?? Array.Find(m_Entities, slot => slot.GetSpriteType() != kind);
        if (chosen != null)
        {
            chosen.Active(kind);
            RefreshParticles();
        }
    }

    public void AddAllBubbleEntities(PutosSpriteType kind)
    {
        Array.ForEach(m_Entities, slot => slot.Active(kind));
        RefreshParticles();
    }

    public void Cleaned()
    {
        RunChildsObjectScope<AchievementMarker>(marker =>
            marker.StartAchievement(AchievementType.SimpleAchievement, CelebrationDelay)
        );
        Run<CharacterEmotions>(face => face.PlayExpressionDelayed(ExpressionType.Laugh, LaughDelay));
    }

    private Dictionary<PhysicsBody, HashSet<PhysicsBody>> ContactsOf(BathTool tool) =>
        tool is SoapingObject ? m_SoapingEnters : m_SpongingEnters;

    /// <summary>A soap works on its own kind only, a sponge on all.</summary>
    private void Employ(BathTool tool, bool working)
    {
        // A stop goes to every kind, whatever the soap's own kind is; a start goes to the matching
        // one.
        foreach (var (kind, effect) in m_Effects)
        {
            if (tool is SpongingObject sponge)
            {
                effect.Remover(working, sponge);
            }
            else if (tool is SoapingObject soap && (!working || soap.m_SoapingType == kind))
            {
                effect.Adder(working, soap);
            }
        }
    }

    private void Refresh()
    {
        RefreshInteraction();
        RefreshParticles();
    }

    private IEnumerator Scrub()
    {
        while (true)
        {
            yield return null;
            // Coverage is compared around a single change, so the celebration follows the rubbing
            // off of the last patch, and not a patch that timed out or was cleared between frames.
            var wasCovered = HasBodyEffect();
            ChangeOnePatch();
            if (wasCovered && !HasBodyEffect())
            {
                Cleaned();
            }
        }
    }

    private void ChangeOnePatch()
    {
        foreach (var (kind, effect) in m_Effects)
        {
            // Adding is tried before removing within a kind, and the return limits the work to one
            // slot a frame.
            if (effect.GetMinDistanceAdderEntity(m_Entities, kind) is { } bare)
            {
                bare.Active(kind);
                return;
            }

            if (effect.GetMinDistanceRemoverEntity(m_Entities) is { } patch)
            {
                patch.Active(PutosSpriteType.None);
                return;
            }
        }
    }

    private IEnumerator FollowPatches()
    {
        while (true)
        {
            foreach (var effect in m_Effects.Values)
            {
                effect.ParticlesUpdate(this, m_Entities);
            }

            yield return null;
        }
    }
}

/// <summary>The bubbles that rise from a foamy body.</summary>
public class BubblesController : ParticlesController;

/// <summary>The smell of a body covered in leaves.</summary>
public class SmellParticlesController : ParticlesController;

/// <summary>The stink of a body covered in fish.</summary>
public class StinkParticlesController : ParticlesController;

/// <summary>The drops that fall from a creamy body.</summary>
public class Cream1Controller : ParticlesController;
