namespace Marrowvale.Game.Islands.Castle;

/// <summary>The fakir's stick ("fakyro lazda"): it burns in a performer's hand, who blows great flames from it.</summary>
public class FakyroLazdaAM : DepartableAM, InvokeGameGuiInterface
{
    public const string OpenKey = "FakyrOpen";
    public const string BlowKey = "FakyrBlow";
    public const string BlowEndKey = "FakyrBlowEnd";

    private const float OpenSeconds = 2;
    private const float BlowSeconds = 1.5f;
    private const float CalmSeconds = 1;

    public Node m_StableParticles = null!;
    public Node m_DynamicParticles = null!;

    private bool m_InGui;

    public override void Init()
    {
        base.Init();
        SetFire(false);
    }

    public override void OnActivate() => SetFire(IsAllDeparted());

    public override void ResetState()
    {
        base.ResetState();
        SetFire(false);
        m_InGui = false;
    }

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        if (IsAllDeparted())
        {
            SetFire(true);
            trigger.GetParentCharacter()?.Decide<FakirDecisionType>(true);
        }
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        if (IsAllDeparted())
        {
            PullFace(ct, ExpressionType.Neutral_NoSound, silent: false, CalmSeconds);
            SetFire(false);
            ct.GetParentCharacter()?.Decide<FakirDecisionType>(false);
            SoundManager.Instance.StopEveryNotLoopedAudio(Node);
        }

        base.OnUnMounted(ct);
    }

    public override void AnimationKeyFrame(string key)
    {
        if (m_InGui || !IsAllDeparted())
        {
            return;
        }

        switch (key)
        {
            case OpenKey:
                Node.PlaySound(CastleSounds.Floor2.OpenFlames);
                PullFace(m_MountTriggerParent, ExpressionType.Open, silent: true, OpenSeconds);
                SetEmission(m_DynamicParticles, false);
                break;
            case BlowKey:
                SetEmission(m_DynamicParticles, true);
                Node.PlaySound(CastleSounds.Floor2.BlowFlames);
                PullFace(m_MountTriggerParent, ExpressionType.Drink, silent: true, BlowSeconds);
                break;
            case BlowEndKey:
                SetEmission(m_DynamicParticles, false);
                break;
        }
    }

    public void InvokeGui()
    {
        m_InGui = true;
        SetFire(false);
    }

    public void InvokeGame()
    {
        m_InGui = false;
        SetFire(IsAllDeparted());
    }

    /// <summary>Lights the steady flames, or puts out all of them.</summary>
    public void SetFire(bool on)
    {
        SetEmission(m_StableParticles, on);
        if (!on)
        {
            SetEmission(m_DynamicParticles, false);
        }
    }

    private static void SetEmission(Node root, bool on)
    {
        foreach (var flames in root.GetAllBelow<ParticleEmitter>(includeInactive: true))
        {
            Misc.EnableEmission(flames, on);
        }
    }

    private static void PullFace(CharacterTrigger? trigger, ExpressionType face, bool silent, float seconds) =>
        trigger
            .OrNull()
            ?.GetParentCharacter()
            ?.Run<CharacterEmotions>(emotions => emotions.PlayExpression(face, loop: false, silent, seconds));
}
