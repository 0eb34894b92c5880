namespace Marrowvale.Game.Islands.Castle;

/// <summary>A plate that never cools, and that is taken while another holder on the same place holds anything.</summary>
public class KaitlenteAlways : Kaitlente
{
    public SnapperHolder? m_VacansyCheckHolder;

    public override bool CanSnap(Snapper snapper) =>
        m_VacansyCheckHolder.OrNull()?.GetAnySnappedSnapper() == null && base.CanSnap(snapper);

    public override bool IsHot() => true;
}
