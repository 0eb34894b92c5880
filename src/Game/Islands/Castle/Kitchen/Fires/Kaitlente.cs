namespace Marrowvale.Game.Islands.Castle;

/// <summary>A hot plate: takes whatever has the mark that it names, and makes pans sizzle while it is hot.</summary>
public class Kaitlente : SnapperHolder
{
    protected bool m_Hot;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        snapper.FindInObjectScope(GetSnapperHolderTransformName()) != null;

    public override void ResetState()
    {
        base.ResetState();
        m_Hot = false;
    }

    public virtual bool IsHot() => m_Hot;

    public void SetHotForBake(bool hot)
    {
        m_Hot = hot;
        foreach (var pan in GetSnappedSnappers().OfType<SnapperHeating>())
        {
            pan.Refresh();
        }
    }
}
