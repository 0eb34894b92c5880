/*
 * Controls the tailor's station around the stand: entering, stars, back button, colours in the
 * selector and closing. Closing takes a detour when the set is complete: StopCompositor only
 * starts the packing, and the stand calls StopCompositorOwn once the box is delivered. Each snap
 * or release updates the stars and the back button from the parts on the stand.
 */
namespace Marrowvale.Game.Kits;

/// <summary>The tailor's station, which packs a finished set into its gift box before it closes.</summary>
public class ClothesCompositor : ColorCompositor
{
    public const string GuiKey = "ClothesCompositor";

    public Node m_CompositionDestination = null!;
    public ClothesViewType m_InitialType;
    public ColorDragonCompositorStars m_Stars = null!;

    /// <summary>
    /// Null while the current composition is not a clothes stand, so the users below each handle
    /// that case.
    /// </summary>
    private ClothesComposition? Suit => Coloured as ClothesComposition;

    public override void Init()
    {
        m_GuiElementsName = GuiKey;
        base.Init();
    }

    public override bool StartCompositor(CompositorCompositionRoot root, Node cameraPoint)
    {
        if (!TryEnter(root, cameraPoint))
        {
            return false;
        }

        root.StartCompositor(this, m_CompositionDestination);
        RefreshRanking(manual: false);
        StartRoutine(RefreshMethod());
        return true;
    }

    /// <summary>
    /// Has three outcomes after stopping the station's routines. Without a suit or during a packing
    /// the station stays as it is, an incomplete set closes it at once, and a complete one hides
    /// the controls and starts the packing, which closes it later.
    /// </summary>
    public override void StopCompositor()
    {
        StopAllRoutines();
        if (Suit is not { } suit || suit.IsBusyCreating())
        {
            return;
        }

        if (!suit.IsCompleted())
        {
            base.StopCompositor();
            return;
        }

        InputProcess.Instance.ForceAllUpSoft();
        ShowCompositorGui(false);
        PlaySlide(SlideOutDelay);
        suit.CreateBox();
    }

    /// <summary>Closes the station without packing anything.</summary>
    public void StopCompositorOwn() => base.StopCompositor();

    public override void OnSnap()
    {
        RefreshRanking(manual: true);
        RefreshBackButton();
    }

    public override void OnSnapRelease() => OnSnap();

    public override void RefreshColorsInCompositorSelector()
    {
        if (Suit is { } suit)
        {
            foreach (var picture in m_MaterialColorTransforms.SelectMany(t => t.GetAllBelow<ClothesColoring>()))
            {
                // The kind of garment serves as the index of its colour, just as when the stand
                // records a set, so pictures and packed clothes agree.
                picture.Run<ClothesObjectType>(kind => picture.SetColors(suit.GetColorIndex(kind.GetObjectTypeInt())));
            }
        }

        base.RefreshColorsInCompositorSelector();
    }

    public void RefreshRanking(bool manual) => m_Stars.SetCount(Suit?.GetStars() ?? 0, manual);

    /// <summary>
    /// The comparison with true turns a missing suit into false, so the button is then not lit.
    /// </summary>
    public void RefreshBackButton() => LightBackButton(Suit?.IsCompleted() == true);

    public void PostCreateParts()
    {
        if (Suit is { } suit)
        {
            SetRadiusFor(suit.Node);
        }
    }

    private IEnumerator RefreshMethod() => RevealLater((int)m_InitialType, RefreshBackButton);
}

/// <summary>The button that opens the tailor's station.</summary>
public class ClothesCompositorButton : DragonHouseComposeButton;

/// <summary>A swatch that shows one of the clothes' main colours.</summary>
public class ClothesCompositorColor : CompositorColor
{
    public override void OnFirstFrame() =>
        Show(ConstructableClothesManager.Instance.GetColor(ConstructableClothesManagerColorType.Main, m_Index));
}

/// <summary>The tab that shows one kind of garment.</summary>
public class ClothesViewButton : CompositorViewButton
{
    public ClothesViewType m_Type;

    public override int GetViewType() => (int)m_Type;
}
