namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>The microphone stand: a hand that closes around what it is given.</summary>
public class MicHandSnapperHolder : SnapperHolder
{
    public Node[] m_TransformsEnableOnSnap = [];

    /// <summary>Shown only while it is empty.</summary>
    public Node[] m_TransformsDisableOnRelease = [];

    public override void PostLoad()
    {
        base.PostLoad();
        SnapTransformsEnable(GetAnySnappedSnapper() != null);
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        SnapTransformsEnable(true);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        SnapTransformsEnable(false);
    }

    public void SnapTransformsEnable(bool holding)
    {
        Array.ForEach(m_TransformsEnableOnSnap, part => part.SetActive(holding));
        Array.ForEach(m_TransformsDisableOnRelease, part => part.SetActive(!holding));
    }
}
