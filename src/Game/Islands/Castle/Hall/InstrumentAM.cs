namespace Marrowvale.Game.Islands.Castle;

/// <summary>An instrument: whoever is given it plays, and its tune joins the band.</summary>
public class InstrumentAM : DepartableAM, InvokeGameGuiInterface
{
    private static readonly Vec3 EffectPosition = new(-0.487f, -0.068f, -0.1f);
    private static readonly Vec3 EffectAngles = new(0, 0, 180);

    public InstrumentMusicType m_MusicType;
    public float m_Panning;

    private bool m_InGui;
    private Node? m_EffectObject;
    private MusicBandAudioClass m_Band = null!;

    public override void OnCreate() => m_Band = new MusicBandAudioClass(Node, m_Sound, m_MusicType, m_Panning);

    public override void OnActivate() => ResumeIfPlayed();

    public override void OnDeactivate() => StopPlaying();

    public override void ResetState()
    {
        base.ResetState();
        m_Band.ResetState();
        SetParticles(false);
        m_InGui = false;
    }

    // The tune and its notes take the place of a mount's usual sound and effect.
    public override void PlaySound(CharacterTrigger trigger) { }

    public override void PlayParticles(CharacterTrigger trigger) { }

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        if (CanBePerformedBy(trigger))
        {
            TellPlayer(trigger, true);
            StartPlaying();
        }
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        if (IsInteractable(ct))
        {
            TellPlayer(ct, false);
            StopPlaying();
        }
    }

    public void InvokeGui()
    {
        m_InGui = true;
        StopPlaying();
    }

    public void InvokeGame()
    {
        m_InGui = false;
        ResumeIfPlayed();
    }

    public InstrumentMusicType GetMusicType() => m_MusicType;

    public void SetParticles(bool on)
    {
        // Loading mounts a thing twice, and a second effect would never be ended.
        SceneObjectHelper.SafeDestroyObject(m_EffectObject);
        m_EffectObject = null;
        if (on && m_Effect != ParticleType.Null)
        {
            m_EffectObject = ParticleManager.CreateEffect(m_Effect, EffectPosition, Vec3.One, Node, destroy: 0);
            m_EffectObject?.LocalAngles = EffectAngles;
        }
    }

    private void TellPlayer(CharacterTrigger trigger, bool playing) =>
        trigger
            .GetParentCharacter()
            ?.Run<BehaviourDecisionBase>(decisions =>
                decisions.Get<InstrumentDecisionType>()?.SetOn(playing, m_MusicType)
            );

    private void ResumeIfPlayed()
    {
        if (!m_InGui && IsAllDeparted())
        {
            StartPlaying();
        }
    }

    private void StartPlaying()
    {
        m_Band.On();
        SetParticles(true);
    }

    private void StopPlaying()
    {
        m_Band.Off();
        SetParticles(false);
    }
}

/// <summary>A record that saves may hold; instruments neither write nor read it.</summary>
public class InstrumentAMMicroSaveData : StateMicroSaveData
{
    public string Id = "";
    public string Path = "";
}

/// <summary>An instrument whose bow or beater is seen only while somebody plays it.</summary>
public class InstrumentWithStickAM : InstrumentAM
{
    public Node m_Stick = null!;

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        m_Stick.SetActive(IsAllDeparted());
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        m_Stick.SetActive(false);
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Stick.SetActive(false);
    }
}

/// <summary>The shepherd's fife, played like any other instrument.</summary>
public class SheepFife : InstrumentAM;
