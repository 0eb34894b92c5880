/*
 * Tests a diamond by shape, size and, if wanted, colour, and passes each change of content on to a
 * lamp and to m_Doors. SnapSilent lights the lamp, PlayEffects lets the doors move, and Release
 * does both for the way back. The lock never says whether the doors should open: their Refresh
 * looks at the locks itself.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A lock whose key is a certain diamond, and whose lamp shines in that diamond's colour.</summary>
public class Diamond_Lock : SnapperHolder
{
    private const string FirefliesKey = "lamp";

    public int m_Shape;
    public bool m_DoColorCheck = true;
    public Diamond.DiamondColors m_Color;
    public Diamond.DiamondSize m_Size;

    /// <summary>Whether the lock takes whatever its tags and names allow.</summary>
    public bool m_AnyDiamond;
    public AnimatedDoors? m_Doors;
    public SpriteAlphaFlickering m_LightFlickering = null!;
    public RandomZigZagFlyHub? m_ZigZags;
    public StaticHint? m_Hint;
    public Rgba m_LightColor = Rgba.White;

    public override void OnActivate() => m_Doors?.Refresh(silent: true);

    public override void ResetState()
    {
        base.ResetState();
        EnableLight(false, m_LightColor);
        m_LightFlickering.Reset();
    }

    /// <summary>
    /// With m_AnyDiamond the snapper needs no Diamond at all; otherwise one without it is refused.
    /// The base test applies either way.
    /// </summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper) && (m_AnyDiamond || (snapper.Get<Diamond>() is { } key && Fits(key)));

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.RunChilds<Diamond>(diamond =>
            EnableLight(true, MultiDiamondMeshExporter.Instance?.GetColor(diamond.GetColor()) ?? Rgba.White)
        );
        m_Hint?.Forget();
    }

    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        m_Doors?.Refresh(silent: false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        // Refresh reads what the locks hold at that moment, so it has to come after base.Release.
        m_Doors?.Refresh(silent: false);
        EnableLight(false, m_LightColor);
    }

    public void EnableLight(bool on, Rgba color)
    {
        // The colour is kept, so switching off with m_LightColor leaves the last tint as it was.
        m_LightFlickering.m_Sprite.Tint = m_LightColor = color;
        m_LightFlickering.SetOn(on);
        m_ZigZags?.Enable(on, FirefliesKey);
    }

    private bool Fits(Diamond key) =>
        key.GetShape() == m_Shape && key.GetSize() == m_Size && (!m_DoColorCheck || key.GetColor() == m_Color);
}
