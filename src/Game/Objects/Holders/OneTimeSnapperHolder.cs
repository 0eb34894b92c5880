namespace Marrowvale.Game.Objects;

/// <summary>A holder that takes nothing more, for this visit, once something has been taken out of it.</summary>
public class OneTimeSnapperHolder : SnapperHolder
{
    public bool m_Disabled;

    public override bool CanSnap(Snapper snapper) => !m_Disabled && base.CanSnap(snapper);

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Disabled = true;
    }
}
