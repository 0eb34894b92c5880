using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>
/// Pots fall onto the nearer free plate from any height, but what is let go at a free hook above the stove hangs there.
/// </summary>
internal sealed class HotPlate : Kaitlente
{
    /// <summary>Above the plate.</summary>
    private const float Hooks = 2.5f;

    public HotPlate m_Other = null!;
    public SnapperHolder m_Hooks = null!;

    public override bool CanSnap(Snapper snapper) =>
        base.CanSnap(snapper) && !IsNearerTo(m_Other, snapper) && !Hangs(snapper);

    private bool IsNearerTo(HotPlate other, Snapper snapper) =>
        other.GetAnySnappedSnapper() == null && other.DistanceTo(snapper) < DistanceTo(snapper);

    private float DistanceTo(Snapper snapper) => Math.Abs(Node.Position.X - snapper.Node.Position.X);

    private bool Hangs(Snapper snapper) =>
        snapper.FindInObjectScope(KeptuveSnapper.HookMark) is { } loop
        && loop.Position.Y > Node.Position.Y + Hooks
        && m_Hooks.CanSnap(snapper);
}
