/*
 * Checks that a worker repeats its action until it returns true, then rests until SetAction gives
 * it more.
 */
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Game.Tests.Islands;

public class ActionOnUpdateTests
{
    [Fact]
    public void It_calls_until_the_work_is_done_and_wakes_for_more()
    {
        using var world = new TestWorld();
        var worker = new Node("Worker").Add<ActionOnUpdate>();
        var calls = 0;
        foreach (var total in (int[])[3, 6])
        {
            // True comes on calls 3 and 6; half a second allows many more updates, so exact totals
            // prove it stopped.
            worker.SetAction(() => ++calls % 3 == 0);
            world.Run(0.5f);
            Assert.Equal(total, calls);
        }
    }
}
