using System.Diagnostics.CodeAnalysis;

namespace Marrowvale.Game.Features;

/// <summary>A picture of something that the child has made, to be stuck into the book for good.</summary>
public class Sticker : DynamicObject
{
    private const int PictureLift = 10;
    private const int ParticleLift = 11;

    public StickerType m_StickerType;
    public Drawable[] m_rnd = [];
    public Drawable[] m_psRnd = [];

    private int[] rndSortingOrder = [];
    private int[] psSortingOrder = [];

    public override void OnCreate()
    {
        base.OnCreate();
        rndSortingOrder = m_rnd.SortingOrders();
        psSortingOrder = m_psRnd.SortingOrders();
        if (IsPlacedOnPage(out var page))
        {
            page.StickerAdd(this);
        }
        else
        {
            RenderSortingUp();
        }
    }

    public override void ObjectPick()
    {
        SoundManager.Instance.CreateAudio(Parameters.m_PickedSound, delay: 0, loop: false, Node, inGame: false);
        RegisterManager.Find<ObjectDropRegistrator>()?.Register(GetId(), Node.Position);
    }

    public StickerType GetStickerType() => m_StickerType;

    public bool IsPlacedOnPage([NotNullWhen(true)] out StickerBookPage? page) =>
        (page = GetAbove<StickerBookPage>(includeInactive: true)) is not null;

    public void RenderSortingUp()
    {
        m_rnd.Raise(PictureLift);
        m_psRnd.Raise(ParticleLift);
    }

    public void RenderSortingRestore()
    {
        m_rnd.Restore(rndSortingOrder);
        m_psRnd.Restore(psSortingOrder);
    }

    /// <summary>On a page, it is from now on drawn as a part of that page.</summary>
    public void OnSnapped()
    {
        if (IsPlacedOnPage(out var page))
        {
            RenderSortingRestore();
            page.StickerAdd(this);
        }
    }
}

/// <summary>The kinds of sticker, each with a tab in the book.</summary>
public enum StickerType
{
    MagicWeapon = 0,
    MagicDress = 1,
    MiniDragon = 2,
    MagicFlower = 3,
}
