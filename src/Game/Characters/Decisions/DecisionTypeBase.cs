namespace Marrowvale.Game.Characters;

/// <summary>One thing that can be true of a character.</summary>
public class DecisionTypeBase
{
    public BehaviourDecisionBase m_Parent = null!;

    public virtual void SetParent(BehaviourDecisionBase parent) => m_Parent = parent;

    public virtual void ResetState() { }

    /// <summary>Empty when there is nothing to save.</summary>
    public virtual string GetState() => "";

    public virtual void ApplyState(string state) { }

    /// <summary>Has the character's current state choose its animation again.</summary>
    public void RefreshAnimation() =>
        m_Parent.Run<BehaviourModelBase>(behaviour => behaviour.GetCurModel()?.RefreshActionAnimation());
}
