namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>A deer that takes something only after a touch has made it ready.</summary>
public class DeerSH : SnapperHolder
{
    public ClickAnd2StateAnimation m_AnimationState = null!;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper) && m_AnimationState.IsOn();

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        m_AnimationState.SetOn(false);
    }
}
