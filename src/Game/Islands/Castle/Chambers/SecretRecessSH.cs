namespace Marrowvale.Game.Islands.Castle;

/// <summary>A recess that makes a cover vanish for as long as the right thing lies in it.</summary>
public class SecretRecessSH : SnapperHolder
{
    public Node m_HideTransform = null!;

    public override void PostLoad()
    {
        base.PostLoad();
        SetOn(GetAnySnappedSnapper() == null);
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        SetOn(false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        SetOn(true);
    }

    /// <param name="on">Whether the cover is there.</param>
    public void SetOn(bool on)
    {
        // Bodies are reached only while their node is active.
        m_HideTransform.SetActive(true);
        this.EnableBodiesBelow(m_HideTransform, on);
        m_HideTransform.SetActive(on);
    }
}
