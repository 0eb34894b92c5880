namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The hook that the flying car puts out to hang at its parking place.</summary>
public class FlyCarSnapper : Snapper
{
    public SnapperHolder m_CharacterSnapper = null!;
    public Node m_Hook = null!;

    /// <summary>The cap on the hole that the hook comes out of.</summary>
    public Node m_HoleBlock = null!;

    public override void Init()
    {
        base.Init();
        SetHooked(m_SnapperHolderParent != null);
    }

    public override bool CanBeSnapped(SnapperHolder sh) =>
        m_CharacterSnapper.GetAnySnappedSnapper() == null ? base.CanBeSnapped(sh) : sh is CarPlaceSH;

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        SetHooked(true);
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        SetHooked(false);
    }

    public void SetHooked(bool a)
    {
        m_Hook.SetActive(a);
        m_HoleBlock.SetActive(!a);
    }
}
