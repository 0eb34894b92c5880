/*
 * Reads the filter number from Water late in each frame and writes the matching transparency back
 * to the same material, so Water must be set before the first frame.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>Turns the pool's filter, a number on its material, into transparency.</summary>
internal sealed class FadingWater : Component
{
    public Material Water = null!;

    private float _filter;

    public override void OnLateFrame()
    {
        var filter = Water.GetNumber(RovidavWaterPoolActionWait.FilterKey);
        // The alpha is written only on a change. The remembered value starts at 0, so a filter
        // that is still 0 leaves the material's own alpha alone.
        if (filter != _filter)
        {
            _filter = filter;
            var gone = (filter - RovidavWaterPoolActionWait.FadeStart) / RovidavWaterPoolActionWait.FadeSpan;
            Water.Set(MaterialKeys.Alpha, 1 - Maths.Clamp01(gone));
        }
    }
}
