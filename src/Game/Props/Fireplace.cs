/*
 * Runs a hearth through the levels 1 to 3, fed by logs and lowered by time. A log dropped on it
 * registers Burn, which shrinks the log away and asks for one level more; OnPhysicsStep asks for
 * one less once m_LevelDuration has passed. Both go through ChangeFireLevel, which sets particles,
 * sound and m_LevelTimestamp together. GetState and ApplyState carry level and stamp through a
 * save.
 */
namespace Marrowvale.Game.Props;

/// <summary>How high a fireplace burns, and since when.</summary>
public class FirePlaceMicroSaveData : StateMicroSaveData
{
    public float TimeStamp;
    public int Level;
}

/// <summary>A hearth whose embers flare up with each log, and die down again when left alone.</summary>
public class Fireplace : InteractableObject
{
    public const int Embers = 1;
    public const int Blaze = 3;
    public const string FirewoodTag = "Malka";
    private const float FadeSeconds = 1.5f;
    private const float BurntScale = 0.05f;

    public int m_FireLevel = Embers;
    public ParticleEmitter m_MainFire = null!;
    public ParticleEmitter m_Sparks = null!;
    public float m_LevelTimestamp;
    public float m_LevelDuration = 10;
    protected AudioElement? m_Audio;

    public override void Init()
    {
        base.Init();
        m_Audio = Node.PrepareLoop(CastleSounds.FireLoop, new PauseStopTime(FadeSeconds));
        // Comes after PrepareLoop, so that the new loop is paused along with the flames.
        ChangeFireLevel(Embers);
    }

    public override void OnPhysicsStep()
    {
        // An accepted change renews the stamp, so with 10 seconds a blaze falls to 2 after about
        // 10 and to embers after about 20. At embers the request for level 0 is refused.
        if (m_LevelTimestamp < Clock.Time - m_LevelDuration)
        {
            ChangeFireLevel(m_FireLevel - 1);
        }
    }

    public override void ColliderInteractsOnActionUp(PhysicsBody p, bool pInitiator)
    {
        if (pInitiator && p.GetRoot().Get<DynamicObject>() is { Node.Tag: FirewoodTag } log)
        {
            AddInteraction(log, this, () => Burn(log), Node.Position.Z);
        }
    }

    public override void ResetState()
    {
        ChangeFireLevel(Embers);
        m_Audio?.Pause(true);
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is FirePlaceMicroSaveData saved)
        {
            // Must come before the stamp is restored, because it sets the stamp to the present
            // time.
            ChangeFireLevel(saved.Level);
            // The clock starts again with every run, so a stamp from a longer one lies far in the future.
            SetLevelTimeStamp(MathF.Min(saved.TimeStamp, Clock.Time));
        }
    }

    public override StateMicroSaveData? GetState() =>
        m_FireLevel == Embers ? null : new FirePlaceMicroSaveData { TimeStamp = m_LevelTimestamp, Level = m_FireLevel };

    /// <summary>A level below the embers or above the blaze changes nothing.</summary>
    public virtual void ChangeFireLevel(int level)
    {
        if (level is < Embers or > Blaze)
        {
            return;
        }

        m_FireLevel = level;
        m_LevelTimestamp = Clock.Time;
        var burns = level > Embers;
        var (smallest, largest) = level == Blaze ? (0.6f, 0.8f) : (0.4f, 0.6f);
        Misc.EnableEmission(m_MainFire, burns);
        Misc.SetStartSize(m_MainFire, smallest, largest);
        Misc.EnableEmission(m_Sparks, burns);
        m_Audio?.Pause(!burns);
    }

    public void SetLevelTimeStamp(float time) => m_LevelTimestamp = time;

    private void Burn(DynamicObject log) =>
        log.Run<BehaviourModelBase>(behaviour =>
        {
            var intoFire = new StandardMoveShrinkDestroyPlacementModelParams(Node, Vec3.Zero, Vec3.Zero, BurntScale);
            behaviour.CreatePlacementModel(PlacementStates.ShrinkDestroy, "", intoFire);
            // At Blaze this asks for level 4, which is refused, so the log is used up without
            // prolonging the fire.
            ChangeFireLevel(m_FireLevel + 1);
        });
}
