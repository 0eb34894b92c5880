/*
 * Drives the tracing page with clicks and drags and checks, in order, the messages it sends to the
 * game. The tests share one browser through the fixture, so each begins with Open to get a new
 * page and an empty queue. The last one runs the page's stroke logic directly in script, without
 * the mouse.
 */
namespace Marrowvale.Services.Tests;

public sealed class TracingPageTests(TracingBrowser browser) : IClassFixture<TracingBrowser>
{
    private const string Exit = "ExitFromWebView?EventName=Tracing_Exit&question_attempted=";

    [Theory]
    [InlineData(false, "true")]
    [InlineData(true, "false")]
    public async Task A_traced_letter_is_reported_and_earns_the_reward_unless_the_balloon_began_it(
        bool fromBalloon,
        string reward
    )
    {
        await browser.Open(fromBalloon);
        await browser.Page.ClickAsync("[data-character=T]");
        await browser.Drag(0, 0, 3, 40);
        // The finger lifts at 40 and resumes at 42, so a stroke may be traced in parts; the bar
        // follows.
        await browser.Drag(2, 42, -2, 100);
        await browser.Drag(-36, 0, 36, 2);
        Assert.Equal("CallBrindleAPI?subject=preschool&sub_subject=ABC&character=T", await browser.NextMessage());

        await browser.Page.ClickAsync("#finish");
        Assert.Equal(Exit + reward, await browser.NextMessage());

        // Nothing is traced after the restart, so leaving reports false even without the balloon.
        await browser.Call("TracingRestart", balloonClicked: false);
        await browser.Page.ClickAsync("#exit");
        Assert.Equal(Exit + "false", await browser.NextMessage());
    }

    [Fact]
    public async Task Scribbling_rubbing_or_going_backwards_does_not_count()
    {
        await browser.Open();
        await browser.Page.ClickAsync("[data-set='123']");
        await browser.Page.ClickAsync("[data-character='7']");

        // A scribble across the glyph, then the 7 backwards from its foot, then rubbing up and
        // down along its top bar.
        await browser.Drag(-30, 0, 40, 30, -40, 10, 30, 0, -30, 50, 30, 60, -10, 100);
        await browser.Drag(-10, 100, 30, 0, -30, 0);
        await browser.Drag(-30, 0, -25, 12, -20, -12, -15, 12, -10, -12, -5, 12, 0, -12, 5, 12, 30, 0, -10, 100);
        await browser.Page.ClickAsync("#help");
        await browser.Page.ClickAsync("#exit");

        // Had a drag completed the character, its CallBrindleAPI message would come first and fail
        // this line.
        Assert.Equal("PlayGrownUpPrompt?EventName=Tracing_Help", await browser.NextMessage());
        Assert.Equal(Exit + "false", await browser.NextMessage());
    }

    [Fact]
    public async Task A_wobbly_hand_that_cuts_corners_can_finish_every_stroke_of_every_character()
    {
        await browser.Open();

        // The finger is the average of the points 9 behind and 9 ahead, which cuts corners, plus a
        // wobble of up to 6 across and 5 down. It runs on past the end because that average
        // reaches the last point only 9 beyond it. The result names the characters with an
        // unfinished stroke.
        var unfinished = await browser.Page.EvaluateExpressionAsync<string>(
            """
            [...'ABCDEFGHIJKLMNÑOPQRSTUVWXYZ0123456789'].filter(character => !GLYPHS[character].every(d => {
              const stroke = new Stroke(draw(byId('glyph'), 'path', { d }));
              const at = along => stroke.points[Math.min(stroke.length, Math.max(0, along))];
              const finger = along => ({
                x: (at(along - 9).x + at(along + 9).x) / 2 + 6 * Math.sin(along / 9),
                y: (at(along - 9).y + at(along + 9).y) / 2 + 5 * Math.cos(along / 13),
              });
              let onRoad = stroke.press(finger(-9));
              for (let along = 0; onRoad && along < stroke.length + 20; along += 4) {
                onRoad = stroke.moveTo(finger(along));
              }
              return stroke.isDone;
            })).join('')
            """
        );

        Assert.Equal("", unfinished);
    }
}
