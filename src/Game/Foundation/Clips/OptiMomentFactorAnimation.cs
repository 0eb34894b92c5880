namespace Tumbocraft.Services.Utils;

/// <summary>Poses a gauge, button or lever at a factor of its clip.</summary>
public class OptiMomentFactorAnimation : OptiAnimationBase
{
    public ClipPlayer m_Animation = null!;
    public float m_F;
    public float m_LengthMul = 0.999f;

    public override void OnCreate()
    {
        m_Animation.DefaultPlayback?.Speed = 0;
        m_Animation.Enabled = false;
    }

    public override void OnActivate() => SetF(m_F);

    public float GetF() => m_F;

    public void SetF(float f)
    {
        StopAllRoutines();
        m_F = f;
        m_Animation.TakeOverDefaultClip()?.NormalizedTime = m_LengthMul * f;
        StartRoutine(RestAfterFrame());
    }

    private IEnumerator RestAfterFrame()
    {
        yield return Wait.EndOfFrame;
        m_Animation.Rest();
    }
}

/// <summary>The library's clip players that code drives, and that cost nothing while they rest.</summary>
public class OptiAnimationBase : AdvancedBehaviour;

/// <summary>An author's record of one clip of a list animation.</summary>
public class OptiListAnimationClip
{
    public string ClipName = "";
    public string ClipGUID = "";
    public MotionClip? Clip;
}

/// <summary>Fades between named clips that it loads when they are first needed, and carries only those it shows.</summary>
public class OptiListAnimation : OptiAnimationBase
{
    private const float FadeSeconds = 0.4f;

    public ClipPlayer m_Animation = null!;
    public string m_InitialAnimation = "";
    public string m_FolderName = "";
    public List<OptiListAnimationClip> m_Animations = [];
    public List<MotionClip> m_Clips = [];

    private readonly Dictionary<string, MotionClip?> m_Cache = [];

    public override void OnCreate()
    {
        if (!string.IsNullOrEmpty(m_InitialAnimation))
        {
            Play(m_InitialAnimation);
        }
    }

    public override void OnActivate()
    {
        StopAllRoutines();
        if (m_Clips.Count > 0)
        {
            m_Animation.RemoveCopies(m_Clips, keep: 1);
            m_Animation.ResumeNewest(m_Clips);
            StartRoutine(CleanUp());
        }
    }

    public override void OnDeactivate() => m_Animation.Enabled = false;

    public void Play(string clipName)
    {
        if (GetClip(clipName) is { } source)
        {
            m_Animation.FadeToCopy(m_Clips, source, clipName, FadeSeconds);
            StartRoutine(CleanUp());
        }
    }

    public MotionClip? GetClip(string clipName)
    {
        if (m_Cache.TryGetValue(clipName, out var cached))
        {
            return cached;
        }
        var carrier = Catalog
            .Load<Template>($"Animations/{m_FolderName}/{clipName}")
            ?.Root.Get<OptiListAnimationTemplate>();
        return carrier == null ? null : m_Cache[clipName] = carrier.Clip;
    }

    private IEnumerator CleanUp()
    {
        var steps = m_Animation.DropFadedCopies(m_Clips);
        while (steps.MoveNext())
        {
            yield return null;
        }
        StopAllRoutines();
    }
}

/// <summary>Carries one clip of a list animation on a template under "Animations/".</summary>
public class OptiListAnimationTemplate : Component
{
    public MotionClip? Clip;
}
