namespace Marrowvale.Game.Objects;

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
