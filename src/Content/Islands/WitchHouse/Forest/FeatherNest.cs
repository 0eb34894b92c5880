namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>It keeps the feathers that are put into it, but what comes out at a tap glides down.</summary>
internal sealed class FeatherNest : BottomSnapperHolder
{
    private const float LongestTap = 0.45f;

    private float _touched = float.MinValue;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        _touched = Clock.Time;
    }

    public override bool CanSnap(Snapper snapper) => Clock.Time - _touched > LongestTap && base.CanSnap(snapper);
}
