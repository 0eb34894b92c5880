namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>One of the pedestals around the altar that brings stone to life.</summary>
public class SculptSnapperHolder : SnapperHolder
{
    public SculptSnapperHolderCenter m_Center = null!;
    public StaticHint? m_Hint;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        m_Hint.OrNull()?.Forget();
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        m_Center.Refresh();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Center.Refresh();
    }
}
