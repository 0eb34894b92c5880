namespace Marrowvale.Game.Characters;

/// <summary>A character's face: plays an expression with its voice, then goes back to the mood of the place.</summary>
public class CharacterEmotions : InteractableObject
{
    /// <summary>The length reported for whatever loops; nothing that waits for it ever ends.</summary>
    public const float Endless = 1.7014117e38f;

    private const float CoolDownSeconds = 10;

    /// <summary>The mouth's player, with one clip for each expression.</summary>
    public ClipPlayer? m_Animation;

    protected ExpressionType m_LastType;
    protected ExpressionType m_DefaultType = ExpressionType.Neutral_NoSound;
    protected readonly Dictionary<ExpressionType, float> m_CoolDowns = [];
    private Routine? _backToDefault;

    public override void OnActivate()
    {
        base.OnActivate();
        ShowDefault();
    }

    public override void ResetState()
    {
        StopAllRoutines();
        ClearCoolDowns();
        m_DefaultType = ExpressionType.Neutral_NoSound;
        ShowDefault();
    }

    public void SetAnimation(ClipPlayer? animation)
    {
        m_Animation = animation;
        if (animation != null)
        {
            ShowDefault();
        }
    }

    public ExpressionType GetLastAnimation() => m_LastType;

    public void ClearCoolDowns() => m_CoolDowns.Clear();

    public virtual void SetDefaultEmotion(ExpressionType type)
    {
        var isShowingDefault = m_LastType == ExpressionType.Default || m_LastType == m_DefaultType;
        m_DefaultType = type;
        if (isShowingDefault)
        {
            PlayExpression(ExpressionType.Default, loop: true, silent: true);
        }
    }

    public virtual bool IsBusy() => this.IsDecided<EmoteDecisionType>();

    /// <returns>The seconds that the expression lasts; 0 when nothing was played.</returns>
    public virtual float PlayExpression(ExpressionType type, bool loop = false, bool silent = false, float time = 1) =>
        IsBusy() ? 0 : Play(type, loop, silent, time);

    /// <param name="cut">Ends the current expression at once.</param>
    public void PlayExpressionDelayed(
        ExpressionType type,
        float delay,
        bool loop = false,
        bool silent = false,
        bool cut = true
    )
    {
        if (IsBusy())
        {
            return;
        }

        if (cut)
        {
            Play(ExpressionType.Default, loop, silent);
        }

        if (IsRunning)
        {
            StartRoutine(Delayed(() => PlayExpression(type, loop, silent), delay));
        }
    }

    public virtual ClipPlayer? GetAnimation() => m_Animation;

    public virtual void PlayAnimation(ClipPlayer animation, MotionClip clip, ExpressionType type) =>
        animation.Play(clip.Name);

    /// <summary>Like <see cref="PlayExpression"/>, but also while the character is busy.</summary>
    public virtual float Play(ExpressionType type, bool loop = false, bool silent = false, float time = 1)
    {
        if (GetAnimation().OrNull() is not { } face)
        {
            return 0;
        }

        m_LastType = type;
        var isReturn = type == ExpressionType.Default;
        if (isReturn)
        {
            if (!silent)
            {
                Run<CharacterSound>(voice => voice.StopAllSounds());
            }

            type = m_DefaultType;
        }

        var name = type.ToString().Split('_');
        silent |= name.Length > 1;
        if (!CanPlay(type, silent))
        {
            // A mood whose voice still rests comes back without it, or a mouth would stay open for good.
            if (!isReturn)
            {
                return 0;
            }

            silent = true;
        }

        if (!silent)
        {
            StopAllRoutines();
        }

        if (GetClipByType(name[0]) is not { } clip)
        {
            return 0;
        }

        var spoken = silent ? 1 : Speak(type);
        var length = loop ? Endless : spoken;
        PlayAnimation(face, clip, type);
        if (type != m_DefaultType)
        {
            // The timer of an earlier silent expression would cut this one short, and shut a mouth that is being brushed.
            StopRoutine(_backToDefault);
            _backToDefault = StartRoutine(ResetExpressionToDefaultMethod(length));
        }

        return length;
    }

    public virtual MotionClip? GetClipByType(string name) => GetAnimation().OrNull()?.ClipNamed(name);

    public virtual IEnumerator ResetExpressionToDefaultMethod(float length) =>
        Delayed(() => Play(ExpressionType.Default), length);

    /// <summary>Keeps a poked character from saying the same thing over and over; a yes starts the cooldown.</summary>
    public virtual bool CanPlay(ExpressionType type, bool silent)
    {
        if (silent || HasNoCoolDown(type))
        {
            return true;
        }

        if (m_CoolDowns.TryGetValue(type, out var last) && Clock.Time - last <= CoolDownSeconds)
        {
            return false;
        }

        m_CoolDowns[type] = Clock.Time;
        return true;
    }

    private static bool HasNoCoolDown(ExpressionType type) =>
        type
            is ExpressionType.Neutral_NoSound
                or ExpressionType.Open
                or ExpressionType.Eat
                or ExpressionType.Drink
                or ExpressionType.Talk
                or ExpressionType.Default
                or ExpressionType.Mad_NoSound;

    private void ShowDefault() => Play(ExpressionType.Default, loop: true, silent: true);

    protected float Speak(ExpressionType type)
    {
        var length = 1f;
        Run<CharacterSound>(voice =>
        {
            voice.StopAllSounds();
            length = voice.PlaySound(type);
        });
        return length;
    }
}

/// <summary>A touch makes the character, and whoever it carries, show an expression.</summary>
public class CharacterEmotionOnDown : InteractableObject
{
    public ExpressionType m_Expression;
    public float m_Delay;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        RunChilds<CharacterEmotions>(emotions => Log.Debug(emotions.Name));
        RunChilds<CharacterEmotions>(emotions => emotions.PlayExpressionDelayed(m_Expression, m_Delay));
    }
}

/// <summary>On a mouth whose shapes are nodes: shows the one that a face clip asks for.</summary>
public class CharacterMouthTransformChanger : Component
{
    public List<Node> m_Transforms = [];

    public void SetMouthSprite(int id)
    {
        foreach (var (index, shape) in m_Transforms.Index())
        {
            shape.SetActive(index == id);
        }
    }
}

/// <summary>The letters that drift up from a sleeper.</summary>
public class CharacterZzz : ParticlesController
{
    public override void Init()
    {
        base.Init();
        Enable(false, silent: true);
    }

    public override void ResetState()
    {
        base.ResetState();
        Enable(false, silent: true);
    }
}

/// <summary>On a place: the expression that characters wear while they rest anywhere below it.</summary>
public class EmotionHub : Component
{
    public ExpressionType m_Emotion;
}
