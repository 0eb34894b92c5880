namespace Marrowvale.Game.Islands.Castle;

/// <summary>The name of what a piece of metal will become.</summary>
public class HammerHitMicroSaveData : StateMicroSaveData
{
    public string Template = "";
}

/// <summary>Something that the smith's hammer can strike.</summary>
public class HammerHit : InteractableObject
{
    /// <summary>What it becomes; without one it only rings.</summary>
    public Template? m_Template;

    public Template? GetTemplate() => m_Template;

    public override StateMicroSaveData? GetState() =>
        m_Template is null ? null : new HammerHitMicroSaveData { Template = m_Template.Root.Name };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is HammerHitMicroSaveData saved)
        {
            m_Template = TemplatesManager.Instance.GetTemplate(saved.Template);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        m_Template = null;
    }
}
