namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>Hands a free broom to a character who is not busy, and who gets on it.</summary>
public class BromMount : ScateboardMount
{
    public SnapperHolder m_SnapperHolder = null!;

    public override bool CanBeMounted(CharacterTrigger ct) =>
        m_SnapperHolder.GetAnySnappedSnapper() == null
        && string.IsNullOrEmpty(ct.GetParentObject()?.Get<BehaviourModelBase>()?.GetLockSession())
        && base.CanBeMounted(ct);
}
