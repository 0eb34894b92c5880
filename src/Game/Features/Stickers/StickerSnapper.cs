/*
 * Fixes a sticker to a slot that bears its name, and runs the slot's looks. The slot tests a
 * snapper by name: a match may snap, which disables the physics bodies of both, flattens the
 * sticker and makes it part of the page's drawing, while a mismatch blinks the outline. The
 * title's colour tells whether the slot is filled, and the outline's material whether something is
 * over it or a blink is running.
 */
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
        // The strip of waiting stickers is a holder too, and a sticker placed there must stay
        // movable.
        if (snapperHolder is not SnapperHolderSticker)
        {
            return;
        }

        m_Particles?.SetActive(true);
        // Disabling the bodies of both sticker and slot is what makes the sticking permanent.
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

/// <summary>The outline on a page where one sticker belongs.</summary>
public class SnapperHolderSticker : SnapperHolder
{
    private const float FadeSeconds = 1;
    private const float EmptyTitleAlpha = 0.5f;
    private const float BurstScale = 3;

    private static readonly Vec3 BurstPlace = new(0, 0, -20);

    /// <summary>The template name of its sticker.</summary>
    public string m_SnapName = "";
    public Drawable m_StickerSVG = null!;

    /// <summary>The outline's looks: normal, wrong, and with something over it.</summary>
    public Material[] m_Materials = [];
    public Node m_StickerTitle = null!;

    private Routine? m_ErrorCrtn;
    /// <summary>
    /// Set while a blink runs, so that ColliderExits can return to the fading outline instead of
    /// the normal one.
    /// </summary>
    private Material? m_MatCopy;
    private Rgba m_TitleDefaultColor;
    private Rgba m_TitleGreyColor;

    private Material Normal => m_Materials[0];

    private Material Error => m_Materials[1];

    private Material Highlight => m_Materials[2];

    private WorldText Title => m_StickerTitle.Get<WorldText>()!;

    public override void OnCreate()
    {
        base.OnCreate();
        m_TitleDefaultColor = Title.Colour;
        m_TitleGreyColor = m_TitleDefaultColor.WithAlpha(EmptyTitleAlpha);
    }

    public override void OnActivate()
    {
        Title.Colour = GetAnySnappedSnapper() != null ? m_TitleDefaultColor : m_TitleGreyColor;
        // Clears a blink left over from before the slot was last deactivated.
        EndBlink();
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        m_MatCopy = null;
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        m_StickerSVG.Material = Highlight;
        base.ColliderEnters(p, ownCollider);
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        m_StickerSVG.Material = m_MatCopy ?? Normal;
        base.ColliderExits(p, ownCollider);
    }

    /// <summary>
    /// Not a pure test: a wrong sticker also sets off the blink and its sound, so call it only for
    /// a real attempt.
    /// </summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper)
    {
        if (RegistratorNamesAndIds.TruncateId(snapper.Name) == m_SnapName)
        {
            return true;
        }

        PlayError();
        return false;
    }

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);

        // Only now does it hang on the page.
        snapper.Get<Sticker>()?.OnSnapped();
        StartRoutine(Fade(m_TitleGreyColor, m_TitleDefaultColor, colour => Title.Colour = colour));
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        ParticleManager.CreateEffect(ParticleType.StickerFound, BurstPlace, Vec3.One * BurstScale, Node, EffectSeconds);
        StickerSounds.Play(MapSounds.Map_StickerFanfare);
    }

    public override AudioElement? PlayDefaultSound(Node snapper) => StickerSounds.PlaySnap(this, at: Node);

    public void PlayError()
    {
        // A second mistake restarts the blink from its first colour instead of running two at
        // once.
        StopRoutine(m_ErrorCrtn);
        m_ErrorCrtn = StartRoutine(Blink());
        StickerSounds.Play(MapSounds.Map_StickerWrong);
    }

    private static IEnumerator Fade(Rgba from, Rgba to, Action<Rgba> show)
    {
        // Time is added before the colour is shown, so the last step reaches the target:
        // quarter-second frames show 0.25, 0.5, 0.75 and 1.
        for (var elapsed = 0f; elapsed < FadeSeconds; )
        {
            elapsed += Clock.Delta;
            show(Rgba.Lerp(from, to, elapsed / FadeSeconds));
            yield return null;
        }
    }

    private IEnumerator Blink()
    {
        // The fade tints a copy, since Error also supplies the starting colour of later blinks.
        var copy = m_StickerSVG.Material = m_MatCopy = Error.Copy();
        for (var fade = Fade(Error.Colour, Normal.Colour, colour => copy.Colour = colour); fade.MoveNext(); )
        {
            yield return null;
        }

        EndBlink();
    }

    private void EndBlink()
    {
        m_StickerSVG.Material = Normal;
        m_MatCopy = null;
        m_ErrorCrtn = null;
    }
}
