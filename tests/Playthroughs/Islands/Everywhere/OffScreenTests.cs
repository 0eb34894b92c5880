/*
 * Scrolls over every floor of an island and checks that scenery in view is moving. At each stop,
 * each AnimationTracker is sorted by whether its ClipPlayer is enabled, and the two sets are
 * compared at the end.
 */
using Marrowvale.Engine.Drawing;

namespace Marrowvale.Playthroughs.Islands.Everywhere;

public class OffScreenTests
{
    private const float Stride = 6;

    [Theory]
    [InlineData(Worlds.Oakhollow)]
    [InlineData(Worlds.DwarfMountain)]
    [InlineData(Worlds.SkySailorVillage)]
    [InlineData(Worlds.BunnyGarden)]
    public void Scenery_moves_wherever_it_can_be_seen_and_rests_elsewhere(string world)
    {
        using var play = Playtest.OnIsland(world, floor: 0);
        var moved = new HashSet<Node>();
        var rested = new HashSet<Node>();
        foreach (var (floor, area) in Playtest.View.Get<CameraFloorer>()!.m_FloorRects.Index())
        {
            play.JumpToFloor(floor);
            for (var x = area.Left; x < area.Right; x += Stride)
            {
                play.LookAt(x);
                // Gives the trackers a few steps to react to the new view.
                play.Step(5);
                foreach (var tracker in Stage.FindAll<AnimationTracker>())
                {
                    var isSeen = Array.Exists(tracker.Node.GetAllBelow<Drawable>(), picture => picture.IsVisible);
                    var isMoving = tracker.Get<ClipPlayer>()!.Enabled;
                    // Fails only for scenery that is seen but still. Moving unseen is allowed
                    // here.
                    Assert.True(isMoving || !isSeen, $"{tracker.Node.Path} stands still in view.");
                    (isMoving ? moved : rested).Add(tracker.Node);
                }
            }
        }

        // At least one tracker must have done both; if all of them ran all the time, this would
        // fail.
        Assert.NotEmpty(moved.Intersect(rested));
    }
}
