namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The face of a super egg, which runs through its expressions in short random bursts.</summary>
public class SuperEggEmotions : CharacterEmotions
{
    private const int Swaps = 50;

    public static IReadOnlyList<ExpressionType> Expressions { get; } =
    [ExpressionType.Smile, ExpressionType.Laugh, ExpressionType.Wow, ExpressionType.Warcry, ExpressionType.Pleasure];

    /// <summary>A place in <see cref="Expressions"/>.</summary>
    public static int RandomIndex() => Rng.Range(0, 100_000) % Expressions.Count;

    public void PlayRandom(int count, float initDelay, float delay) =>
        StartRoutine(PlayMulti_Method(count, initDelay, delay));

    public void StopEmotions() => StopAllRoutines();

    public IEnumerator PlayMulti_Method(int count, float initDelay, float delay)
    {
        var order = Expressions.ToArray();
        for (var swap = 0; swap < Swaps; swap++)
        {
            var a = RandomIndex();
            var b = RandomIndex();
            (order[a], order[b]) = (order[b], order[a]);
        }
        yield return Wait.Seconds(initDelay);
        foreach (var expression in order.Take(count))
        {
            yield return Wait.Seconds(Play2(expression) + delay);
        }
    }

    /// <returns>The seconds to wait before the next expression.</returns>
    public virtual float Play2(ExpressionType type)
    {
        if (GetAnimation().OrNull() is not { } face)
        {
            return 0;
        }
        m_LastType = type;
        if (GetClipByType(type.ToString().Split('_')[0]) is not { } clip)
        {
            return 0;
        }
        var seconds = Speak(type);
        PlayAnimation(face, clip, type);
        if (type != m_DefaultType)
        {
            StartRoutine(ResetExpressionToDefaultMethod(seconds));
        }
        return seconds;
    }
}

/// <summary>Has a super egg pull a random face now and then, but only once it is told to.</summary>
public class SuperEggAutoEmotions : AnimalsAutoEmotions
{
    public override void OnCreate() { }

    public override ExpressionType GetExpresionToPlay() => SuperEggEmotions.Expressions[SuperEggEmotions.RandomIndex()];
}

/// <summary>Stills a super egg in the tray; only standing on the ground starts it again.</summary>
public class SuperEggAutoEmotionsSelector : AnimalsAutoSelector
{
    public override void SetGame() { }
}

/// <summary>Wobbles a super egg that is shot at, whatever else it is doing.</summary>
public class SuperEggShakeAnimator : AdvancedBehaviour_Old
{
    public const string IdleClip = "ShakeIdle";
    public const string HitClip = "ShakeShot";
    public const string MissClip = "ShakeShotSimple";

    private const float FadeSeconds = 0.3f;

    public ClipPlayer m_Animation = null!;
    public string m_InitialAnimation = IdleClip;

    private string m_AnimationName = "";

    public override void OnCreate() => Play(m_InitialAnimation);

    /// <summary>Fades over to a clip, unless it is the last one asked for, and gives its length.</summary>
    public float Play(string name)
    {
        if (name != m_AnimationName)
        {
            m_Animation.CrossFade(m_AnimationName = name, FadeSeconds);
        }
        return m_Animation.LengthOf(name);
    }

    /// <summary>Cuts to the beginning of a clip, and gives its length.</summary>
    public float StopPlay(string name)
    {
        m_Animation.Stop();
        m_Animation.Play(m_AnimationName = name);
        return m_Animation.LengthOf(name);
    }

    public string GetLastAnimation() => m_AnimationName;
}

/// <summary>A super egg's small voice, which does not carry far beyond the screen.</summary>
public class SuperEggsSound : CharacterSound
{
    private const float Reach = 7;

    public override AudioElement CreateAudio(SoundClip clip, bool loop) =>
        SoundManager.Instance.CreateAudio(
            clip,
            0,
            loop,
            Node,
            inGame: true,
            new AudioDistancePrm(new(Reach)),
            new AudioDistanceMethod(AudioController.StandardGameNarrowAudioDistanceMethod),
            new PauseStopTime(FadeSeconds),
            new AudioPitch(Pitch)
        );
}
