/*
 * Runs the content checks over a real island and over a floor with faults planted on it. The
 * checks report through the log, so the Warnings helper runs one and returns the warnings it
 * added. Run without fixing, they must leave names alone; run with fixing, they must mend them. A
 * last test covers the language button and the reset of stored settings.
 */
using Marrowvale.Game.Features;

namespace Marrowvale.Playthroughs.Things.Features;

public class ValidityTests
{
    [Fact]
    public void The_real_content_passes_the_checks()
    {
        using var play = Playtest.OnIsland(Worlds.GiantsHarbour);

        var findings = Warnings(play, new ObjectValidityTests().DoTest);

        // Sounds are only listed, and a part outside any object is at fault only if it has a state to lose.
        var stateful = Stage
            .FindAll<InteractableObject>()
            .Where(part => part.GetState() is not null)
            .Select(part => $"on {SceneObjectHelper.GetSceneObjectPath(part.Node)} ")
            .ToList();
        // Each entry in stateful ends with a space after the path, so a path does not match a
        // longer one that merely begins with it.
        findings.RemoveAll(line =>
            line.Contains("Audio controller found")
            || (line.Contains("has no object base") && !stateful.Exists(line.Contains))
        );
        // Remove takes out one matching line, so a second warning of the same text would still
        // fail the test.
        findings.Remove($"Template name = {ObjectToGUIBase.SelectionBodyTemplate} has no dynamic object");
        Assert.True(findings is [], string.Join('\n', findings.Distinct()));
    }

    [Fact]
    public void The_checks_find_and_mend_what_is_wrong()
    {
        using var play = Playtest.OnPractice();
        var apple = play.Put(Food.Apple, new Vec2(5, -4));
        apple.Get<DynamicObject>()!.SetId("Obuolys_Žalias");
        // Two objects of one name on the same level, for the fix below to tell apart.
        Node[] twins = [new Node("Twin").Add<StaticObject>().Node, new Node("Twin").Add<StaticObject>().Node];
        // A holder with no snap transforms that can also play a motion, so both the holder check
        // and the animation check have cause to name it.
        new Node("Bare").Add<SnapperHolder>().Node.CanPlay(new MotionClip("Idle"));

        Assert.Contains(
            "Snapper holder dont have snap transforms name = Bare",
            Warnings(play, new SnapperHoldersTest().Do)
        );
        Assert.Contains(
            Warnings(play, () => new AnimationTest().Do(fix: false)),
            line => line.EndsWith("Bare", StringComparison.Ordinal)
        );
        new SvgTest().Do(fix: false);
        Assert.EndsWith("svg renderers found", play.Logged.Last().Message);

        new DynamicObjectNameTest().Do(fix: false);
        // With fix off the name keeps its accented letter. The fixing run turns the Ž into Z and
        // adds a suffix after a percent sign; of the twins, the second alone is renamed.
        Assert.Equal("Obuolys_Žalias", apple.Name);
        new ObjectValidityTests().RuntimeFix();
        new SceneObjectsTest().Do(fix: true);
        Assert.StartsWith("Obuolys_Zalias%", apple.Name);
        Assert.Equal(["Twin", "Twin%00"], twins.Select(twin => twin.Name));
    }

    [Fact]
    public void The_language_button_goes_round_nine_languages()
    {
        using var play = Playtest.OnPractice();
        var node = new Node("Language") { Position = new(8, 2, Depths.Buttons) }
            .Add<Testing>()
            .Node;
        var button = node.Add(() => new TEMP_LangButton { m_Text = node.Add<WorldText>() });
        Bodies.Circle(node, Vec2.Zero, 1, PhysicsBodyType.Click, node);
        play.Step();

        // Ten taps on nine languages: the first shows English, the ninth Lithuanian, and the tenth
        // is back at English.
        var shown = Enumerable
            .Range(0, 10)
            .Select(_ =>
            {
                play.Tap(node);
                return button.m_Text.Text;
            })
            .ToList();

        Assert.Equal(("English", "Arabic", "Lithuanian", "English"), (shown[0], shown[1], shown[8], shown[9]));

        StoredSettings.Game.SetInt("Tutorial_MapTutorial", 1);
        node.Get<Testing>()!.ResetPlayerPrefs();
        Assert.False(StoredSettings.Game.Has("Tutorial_MapTutorial"));
    }

    private static List<string> Warnings(TestWorld world, Action check)
    {
        // The log also holds earlier entries, so they are counted first and skipped. The check
        // must run between the count and the reading.
        var before = world.Logged.Count();
        check();
        return
        [
            .. world
                .Logged.Skip(before)
                .Where(entry => entry.Severity == LogSeverity.Warning)
                .Select(entry => entry.Message),
        ];
    }
}
