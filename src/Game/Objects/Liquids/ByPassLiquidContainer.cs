/*
 * Lets a thing inside a vessel be poured on as if it were the vessel. ParentContainer looks the
 * vessel up afresh on each use, so nothing needs updating when the thing is moved. Level changes,
 * fill rate and the end of a pour go through to it.
 */
namespace Marrowvale.Game.Objects;

/// <summary>A thing lying in a vessel, which passes whatever is poured on it on to that vessel.</summary>
public class ByPassLiquidContainer : LiquidContainer
{
    private LiquidContainer? m_Source;

    private LiquidContainer? ParentContainer =>
        GetParentObject()?.Node.Parent is { } above && StaticGetParentObject(above) is DynamicObject vessel
            ? vessel.Get<LiquidContainer>()
            : null;

    public override int ChangeLiquidLevel(
        int delta,
        LiquidContainer? source,
        LiquidParameters? parameters,
        Rgba color,
        bool ignoreDeltaForColor
    )
    {
        m_Source = source;
        // With no vessel the whole delta counts as taken, so a giver still loses that amount
        // although nothing stores it.
        return ParentContainer?.ChangeLiquidLevel(delta, source, parameters, color, ignoreDeltaForColor) ?? delta;
    }

    public override void EndPour()
    {
        base.EndPour();
        ParentContainer?.EndPour();
        m_Source = null;
    }

    public override void EndToBePoured(LiquidContainer giver)
    {
        base.EndToBePoured(giver);
        ParentContainer?.EndToBePoured(giver);
        m_Source = null;
    }

    public override bool MustGiveLiquid(LiquidContainer other)
    {
        if (ParentContainer is not { } vessel)
        {
            return false;
        }

        (var pressed, m_Pressed) = (m_Pressed, vessel.m_Pressed);
        // The base check reads m_Pressed, so it runs with the vessel's value in its place; the own
        // value must be put back afterwards.
        var gives = base.MustGiveLiquid(other);
        m_Pressed = pressed;
        return gives;
    }

    public override int GetLiquidFillRate() => ParentContainer?.GetLiquidFillRate() ?? 0;

    /// <summary>Who is pouring into it, until the pour ends.</summary>
    public LiquidContainer? GetSourece() => m_Source;
}
