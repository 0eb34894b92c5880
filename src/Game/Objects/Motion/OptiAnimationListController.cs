namespace Marrowvale.Game.Objects;

/// <summary>Fades a creature from clip to clip by name, and carries only the clips it is showing.</summary>
public class OptiAnimationListController : OptiAnimationBase
{
    private const string CleanUpKey = "UpdateMethod";
    private const float InitialFade = 0.1f;

    public ClipPlayer m_Animation = null!;
    public string m_InitialAnimation = "";
    public List<MotionClip> m_Clips = [];
    public string m_LastClipName = "";

    public override void OnCreate()
    {
        if (!string.IsNullOrEmpty(m_InitialAnimation))
        {
            Play(m_InitialAnimation, InitialFade);
        }
    }

    public override void OnActivate()
    {
        StopAllRoutines();
        if (m_Clips.Count > 0)
        {
            m_Animation.RemoveCopies(m_Clips, keep: 1);
            m_Animation.ResumeNewest(m_Clips);
            StartCleanUp();
        }
    }

    public override void OnDeactivate() => m_Animation.Enabled = false;

    public void Play(string name, float time)
    {
        var entry = GetClip(name);
        if (
            entry == null
            || (entry.DoNotDuplicateInSequence && m_LastClipName == name)
            || entry.GetClip() is not { } clip
        )
        {
            return;
        }
        m_LastClipName = name;
        m_Animation.FadeToCopy(m_Clips, clip, name, time);
        StartCleanUp();
    }

    public OptiAnimationListClip? GetClip(string name) =>
        GetAll<OptiAnimationListClip>().FirstOrDefault(entry => entry.m_ClipName == name);

    public float GetLength(string name) => GetClip(name)?.GetClip()?.Length ?? 0;

    public string GetCurClipName() => m_LastClipName;

    public void SetSpeed(float speed) => m_Animation[m_Clips.LastOrDefault()?.Name]?.Speed = speed;

    public void Clear()
    {
        m_Animation.Stop();
        m_Animation.RemoveCopies(m_Clips, keep: 0);
        StopAllRoutines();
    }

    private void StartCleanUp() => StartRoutine(CleanUpKey, m_Animation.DropFadedCopies(m_Clips));
}

/// <summary>The game's clip players, whose routines are kept by key and resume with their object.</summary>
public class OptiAnimationBase : KeyedRoutineBehaviourOld;

/// <summary>One named clip of a list controller, held directly or fetched from "Animations/" when it is played.</summary>
public class OptiAnimationListClip : Component
{
    public string m_ClipName = "";
    public string m_TemplateName = "";

    /// <summary>Playing this clip right after itself does nothing.</summary>
    public bool DoNotDuplicateInSequence;
    public MotionClip? m_Clip;

    public MotionClip? GetClip()
    {
        try
        {
            return m_Clip
                ?? Catalog.Load<Template>("Animations/" + m_TemplateName)?.Root.Get<OptiAnimationListClip>()?.m_Clip;
        }
        catch (Exception failure)
        {
            EngineLog.Exception(failure);
            return null;
        }
    }

    /// <summary>An authoring step with nothing to do in the running game.</summary>
    public void Export() { }

    /// <inheritdoc cref="Export"/>
    public void Restore() { }
}
