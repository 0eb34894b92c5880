/*
 * Paints an object from a pot held against it, and runs the hand sprayer that carries such pots.
 * The receiver remembers the pot that touches it, counts the contact down in physics steps, and
 * then colours the object, takes a dose and tells the pot's sprayer to puff. The sprayer runs its
 * mist and hiss from ActionDown to ActionUp, and each puff raises the hiss for a second before
 * checking whether any paint is left.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Lets a thing take the colour of a pot that is held to it for half a second.</summary>
public class AcrylicsPaintReceiver : InteractableObject
{
    private const float ContactSeconds = 0.5f;
    private const float CheerDelay = 0.5f;

    public float m_UsePerPaint = 0.2f;

    private PhysicsBody? m_CurrentCollBody;
    private Acrylics? m_CurrentCollAcrylics;
    /// <summary>
    /// Seconds of contact still needed. It counts only while a pot is remembered, since ForgetPot
    /// leaves it as it is.
    /// </summary>
    private float m_DelayTime;

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        // A later pot replaces the remembered one and starts the half second again.
        if (p.GetRoot().GetBelow<Acrylics>() is { } pot && Node.Has<SimpleMultiColoring>())
        {
            m_CurrentCollBody = p;
            m_CurrentCollAcrylics = pot;
            m_DelayTime = ContactSeconds;
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        // Other bodies may leave without breaking the contact that is being timed.
        if (p == m_CurrentCollBody)
        {
            ForgetPot();
        }
    }

    public override void OnPhysicsStep()
    {
        // The time runs down only while a pot is remembered and some is left, so painting happens
        // once, on the step that reaches zero.
        if (m_CurrentCollAcrylics != null && m_DelayTime > 0 && (m_DelayTime -= Clock.PhysicsDelta) <= 0)
        {
            DoPainting();
        }
    }

    public void ChangeColor(Rgba c) => Run<SimpleMultiColoring>(coat => coat.ChangeColorOverTime(c));

    public void Refresh() => Run<SimpleMultiColoring>(coat => coat.Refresh());

    public void DoPainting()
    {
        // Without a coat the comparison gives null, not false, so nothing is painted. A coat that
        // already has the pot's colour costs no paint.
        if (
            m_CurrentCollAcrylics.OrNull() is { IsDry: false } pot
            && Get<SimpleMultiColoring>()?.GetColor().Matches(pot.GetColor()) == false
        )
        {
            ChangeColor(pot.GetColor());
            TakeDose(pot);
            Node.PlaySound(PickSounds.Spray);
            pot.RunParent<AcrylicsSprayer>(sprayer => sprayer.FireSprayFX());
            RunChildsObjectScope<AchievementMarker>(marker =>
                marker.StartAchievement(AchievementType.SimpleAchievement, CheerDelay)
            );
        }
        // Forgotten even if nothing was painted, so one contact gives at most one dose and the
        // next needs a new entry.
        ForgetPot();
    }

    /// <summary>The dregs stay, so that the pot never vanishes from the sprayer.</summary>
    private void TakeDose(Acrylics pot)
    {
        // At 0.2 a dose, a pot at 0.9 goes to 0.7 if that is above Dregs; otherwise it is set to
        // exactly Dregs.
        if (pot.GetFillRate() - m_UsePerPaint <= Acrylics.Dregs)
        {
            pot.SetFillRate(Acrylics.Dregs);
        }
        else
        {
            pot.ChangeFillRate(-m_UsePerPaint);
        }
    }

    private void ForgetPot()
    {
        m_CurrentCollBody = null;
        m_CurrentCollAcrylics = null;
    }
}

/// <summary>A hand sprayer, which carries a pot of paint to whatever can take it.</summary>
public class AcrylicsSprayer : InteractableObject
{
    public const string HintKey = "AcrylicSprayerHint";

    private const float Range = 3;
    private const float QuietVolume = 0.2f;
    private const float PuffSeconds = 1;
    private const float SputterDelay = 0.5f;

    public ParticleEmitter m_PassiveParticles = null!;
    public ParticleEmitter m_ActiveParticles = null!;
    public ParticleEmitter? m_EndParticles;
    public SoundType m_Sound;

    private readonly List<DynamicSimulationEntity> m_DynamicSimulations = [];
    private AudioElement? m_Audio;

    public override void OnCreate()
    {
        base.OnCreate();
        m_DynamicSimulations.Add(new(PhysicsBodyType.Coloring, PhysicsBodyType.Coloring, range: Range));
    }

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(m_Sound, new Volume(QuietVolume));
    }

    // A puff that a change of floor cuts short would leave the hiss loud.
    public override void OnDeactivate() => m_Audio?.SetParameter(new Volume(QuietVolume));

    public override void OnTearDown() => m_DynamicSimulations.ForEach(zone => zone.Clear());

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_DynamicSimulations.ForEach(zone => zone.Create(mousePosition.XY, Node));
        // An empty sprayer can still be carried, but without mist or hiss.
        if (!CheckIfAcrylicsEmpty())
        {
            m_PassiveParticles.Emitting = true;
            m_Audio?.Pause(false);
        }
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        foreach (var zone in m_DynamicSimulations)
        {
            zone.Update(mousePosition.XY);
        }
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_DynamicSimulations.ForEach(zone => zone.Stop(mousePosition.XY, Node));
        StopFx();
    }

    /// <summary>
    /// Also true when there is no pot at all, because All holds for an empty list.
    /// </summary>
    public bool CheckIfAcrylicsEmpty() => GetAllBelow<Acrylics>().All(pot => pot.IsDry);

    public void StopFx()
    {
        m_PassiveParticles.Emitting = false;
        m_Audio?.Pause(true);
    }

    public void FireSprayFX()
    {
        HintsManager.Instance.OrNull()?.FinalizeKey(HintKey);
        // Ends a puff still waiting, whose last part would otherwise turn the hiss down during the
        // new one.
        StopAllRoutines();
        StartRoutine(FireSpray());
    }

    private IEnumerator FireSpray()
    {
        m_ActiveParticles.Play();
        m_Audio?.SetParameter(new Volume(1));
        yield return Wait.Seconds(PuffSeconds);

        m_Audio?.SetParameter(new Volume(QuietVolume));
        // Checked after the wait, so the puff that uses up the paint still gets its full second.
        if (!CheckIfAcrylicsEmpty())
        {
            yield break;
        }
        StopFx();
        if (SoundManager.Instance != null)
        {
            Node.PlaySound(GardensSounds.SprayEnd, SputterDelay);
        }
        m_EndParticles.OrNull()?.Play();
    }
}
