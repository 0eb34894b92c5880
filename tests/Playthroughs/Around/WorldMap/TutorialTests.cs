/*
 * Follows the map's three gesture lessons on a first visit: the zoom button, the drag and the
 * wheel zoom. Each step acts and then calls ExpectSoon, which lets time pass and compares the
 * complete list of visible prompts. The stored flag is read after the map has been left.
 */
using Marrowvale.Game.Features;
using Marrowvale.Game.WorldMap;

namespace Marrowvale.Playthroughs.Around.WorldMap;

public sealed class TutorialTests : IDisposable
{
    private readonly TestWorld _world = new();

    public TutorialTests() => _world.StartOnMap(firstVisit: true);

    private static IEnumerable<string> Prompts =>
        Stage
            .FindAll<TutorialAnimation>()
            .Where(prompt => prompt.Node.Children[0].LocalScale.X > 0.01f)
            .Select(prompt => prompt.Getkey());

    private static bool IsPassed => StoredSettings.Game.GetInt("Tutorial_MapTutorial") == 1;

    public void Dispose() => _world.Dispose();

    [Fact]
    public void All_three_gestures_can_be_done_with_a_mouse_and_are_not_taught_again()
    {
        ExpectSoon("TutorialMap1");
        _world.TapUi("Zoom");
        ExpectSoon("TutorialMap2");
        // A drag of 100 is too short to pass the lesson; the one of 500 below is enough.
        _world.Drag(new(700, 540), new(800, 540));
        ExpectSoon("TutorialMap2");
        _world.Drag(new(700, 540), new(1200, 540));
        ExpectSoon("TutorialMap3");
        _world.TurnWheel(2);
        _world.Run(0.5f);
        _world.TurnWheel(-2);
        ExpectSoon();

        LeaveAndComeBack();
        Assert.True(IsPassed);
        ExpectSoon();
    }

    [Fact]
    public void A_lesson_left_half_done_begins_again_and_prompts_that_are_ignored_give_up()
    {
        _world.TapUi("Zoom");
        ExpectSoon("TutorialMap2");
        LeaveAndComeBack();
        Assert.False(IsPassed);

        foreach (var prompt in (string[])["TutorialMap1", "TutorialMap2", "TutorialMap3"])
        {
            ExpectSoon(prompt);
            // With the 2.5 s of ExpectSoon, a prompt is ignored for 13.5 s before the next is
            // looked for.
            _world.Run(11);
        }
        ExpectSoon();
        _world.TapUi("Home");
        Assert.True(IsPassed);
    }

    [Fact]
    public void A_prompt_waits_while_a_dialog_covers_the_map()
    {
        ExpectSoon("TutorialMap1");
        MapCleanDialog.Instance.ShowDialog(true);
        // Longer than an ignored prompt lasts, so time under the dialog must not count.
        _world.Run(20);
        MapCleanDialog.Instance.CloseDialog();
        ExpectSoon("TutorialMap1");
    }

    private void ExpectSoon(params string[] prompts)
    {
        // Without arguments this demands that no prompt is visible.
        _world.Run(2.5f);
        Assert.Equal(prompts, Prompts);
    }

    private void LeaveAndComeBack()
    {
        _world.TapUi("Home");
        _world.Run(3);
        _world.TapUi("Play");
        _world.Step(2);
        Assert.Empty(Prompts);
        _world.WaitForMap();
    }
}
