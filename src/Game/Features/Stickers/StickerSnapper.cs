namespace Marrowvale.Game.Features;

/// <summary>Sticks a sticker to its slot for good.</summary>
public class StickerSnapper : Snapper
{
    private static readonly Vec3 Flat = new(1, 1, 0.1f);

    /// <summary>Sparkles, shown once it is on its page.</summary>
    public Node? m_Particles;

    public override void OnCreate()
    {
        base.OnCreate();
        m_Particles?.SetActive(false);
    }

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        if (snapperHolder is not SnapperHolderSticker)
        {
            return;
        }

        m_Particles?.SetActive(true);
        foreach (
            var body in GetAllBelow<PhysicsBody>(includeInactive: true)
                .Concat(snapperHolder.GetAllBelow<PhysicsBody>(includeInactive: true))
        )
        {
            body.EnableBy(false, this.HashKey());
        }

        StickerBook.Instance.UpdateStickerCounts();
        Node.LocalScale = Flat;
        Get<Sticker>()!.OnSnapped();
    }
}
