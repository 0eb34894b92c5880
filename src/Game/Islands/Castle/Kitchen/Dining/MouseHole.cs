namespace Marrowvale.Game.Islands.Castle;

/// <summary>The mouse's hole: the mouse peeks out now and then or when touched, and can be fed while it is out.</summary>
public class MouseHole : InteractableObject
{
    private const float ShortestStayIn = 5;
    private const float LongestStayIn = 13;
    private const float StayOut = 4;
    private const float PeekVolume = 0.3f;

    /// <summary>Forward brings the mouse out.</summary>
    public OptiTwoStateAnimation m_Animator = null!;

    /// <summary>The first sound is never picked.</summary>
    public SoundType[] m_Sounds = [];

    /// <summary>The root of the bodies that feel food.</summary>
    public PhysicsBody m_EaterTransform = null!;

    public bool m_PeakedOut { get; private set; }

    public override void OnActivate() => SetStatic(false);

    public override void ResetState()
    {
        base.ResetState();
        SetStatic(false);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_PeakedOut)
        {
            VocalSounds();
        }

        MousePeekOut(true, silent: false);
    }

    public void MousePeekOut(bool show, bool silent)
    {
        if (!silent && show != m_PeakedOut)
        {
            Node.PlaySound(CastleSounds.Floor2.MousePeekOut, 0, new Volume(PeekVolume));
        }

        m_PeakedOut = show;
        m_Animator.Play(show, silent);
        this.EnableBodiesBelow(m_EaterTransform.Node, show);
    }

    public void VocalSounds() => Node.PlaySound(m_Sounds[Rng.Range(1, m_Sounds.Length)]);

    public void EnableAutoMouseShowOut(bool on)
    {
        StopAllRoutines();
        if (on)
        {
            StartRoutine(MouseOutMethod());
        }
    }

    /// <summary>Keeps the mouse out for good, or sends it in to come and go by itself.</summary>
    public void SetStatic(bool staysOut)
    {
        EnableAutoMouseShowOut(!staysOut);
        MousePeekOut(staysOut, silent: true);
    }

    private IEnumerator MouseOutMethod()
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.Range(ShortestStayIn, LongestStayIn));
            MousePeekOut(true, silent: false);
            yield return Wait.Seconds(StayOut);
            MousePeekOut(false, silent: false);
        }
    }
}

/// <summary>The mouse's face, which has three clips for all expressions; any lively one brings the mouse out.</summary>
public class MouseEmotions : CharacterEmotions
{
    public const string IdleClip = "MouseEmotionIdle";
    public const string OpenClip = "MouseEmotionOpen";
    public const string LivelyClip = "MouseEmotion";

    private const float FadeSeconds = 0.3f;
    private const float ShortestSound = 0.001f;

    public MouseHole m_Hole = null!;

    public override float Play(ExpressionType type, bool loop = false, bool silent = false, float time = 1)
    {
        var clip = type switch
        {
            ExpressionType.Neutral_NoSound or ExpressionType.Default => IdleClip,
            ExpressionType.Open or ExpressionType.Drink => OpenClip,
            _ => LivelyClip,
        };
        m_Animation.OrNull()?.CrossFade(clip, FadeSeconds);
        if (clip != IdleClip)
        {
            m_Hole.MousePeekOut(true, silent: false);
        }

        var length = silent ? time : Squeak(type, loop, time);
        if (!loop && clip != IdleClip)
        {
            StartRoutine(ResetExpressionToDefaultMethod(length));
        }

        return length;
    }

    private float Squeak(ExpressionType type, bool loop, float length)
    {
        foreach (var voice in GetAll<CharacterSound>())
        {
            voice.StopAllSounds();
            length = voice.PlaySound(type, loop) is > ShortestSound and var seconds ? seconds : length;
        }

        return length;
    }
}
