/*
 * Drags tiles into blank slots and checks when a drop is judged, when a tile returns home and what
 * is left over for the next question. Blanks and WithOneBlank choose or trim a sample to get the
 * wanted number of blanks, and Ask opens a run with it. Move names a tile and a slot for a right
 * or wrong move without making it, so tests can note the tile's home position first. HoldsItsTile
 * then tells whether a slot has its own tile at rest in it.
 */
using Brindle.Core.MathTemplate;
using Brindle.MathsTemplate;
using Marrowvale.Services.Questions;
using static Marrowvale.Playing.TileDragger;

namespace Marrowvale.Playthroughs.Learning.AnswerPanels;

public sealed class DragDropTests : IDisposable
{
    /// <summary>
    /// The panel that runs are opened with, even when the questions are sampled for another
    /// template.
    /// </summary>
    private static readonly Panel Train = new("DragDrop1");

    private readonly LearningPlaytest _play = LearningPlaytest.SignedIn();
    /// <summary>
    /// Set by Ask, so a test must ask before it uses the run.
    /// </summary>
    private AnswerRun _run = null!;

    public void Dispose() => _play.Dispose();

    [Fact]
    public void A_tile_goes_home_unjudged_from_a_given_slot_or_under_two_fingers()
    {
        var asked = Ask(Gaps(2));
        var (tile, blank) = Move(asked, right: true);
        var home = tile.Position;

        // A slot that is not a question already has its content, so a tile dropped there goes back
        // without being judged.
        _play.DragUi(tile, Slots(asked).First(slot => !slot.isQuestion).Node);
        _play.Run(0.5f);
        Assert.Equal(home.XY, tile.Position.XY);

        _play.FingerDown(home.XY);
        // The second finger lies on another tile. While both are down the first tile must not
        // leave its home, although its finger moves to the right blank.
        _play.FingerDown(Options(asked).First(other => other.Node != tile).Node.Position.XY, finger: 1);
        _play.FingerMove(blank.Position.XY);
        Assert.True(Vec3.Distance(home, tile.Position) < 1);
        _play.FingerUp();
        _play.FingerUp(finger: 1);
        _play.Run(0.5f);
        Assert.Equal((0, 0), (asked.Rights, asked.Wrongs.Count));

        // A tap just before the drag must not spoil it.
        asked.Glass.Tap(home.XY);
        asked.Glass.Drag(home.XY, blank.Position.XY, seconds: 0.6f);
        Assert.Equal(1, asked.Rights);
    }

    [Theory]
    [InlineData("DragDrop1")]
    [InlineData("DragDrop2")]
    public void A_tile_taken_as_soon_as_the_window_is_back_is_judged(string template)
    {
        var asked = Ask(Blanks(new(template), 1, 5));
        var (tile, blank) = Move(asked, right: true);

        // Leaves the window and comes back, with no time run before the drag, so a tile still
        // locked by the pause would miss its judgement.
        GameLoop.ReportPause(true);
        GameLoop.ReportPause(false);
        _play.DragUi(tile, blank);
        _play.Run(0.3f);

        Assert.Equal(1, asked.Rights);
    }

    [Fact]
    public void A_tile_held_beyond_the_end_can_be_taken_in_the_next_question()
    {
        var asked = Ask(Gaps(1));
        asked.AnswerWrong();
        var tile = Options(asked)[0].Node;
        _play.FingerDown(tile.Position.XY);
        // Holds the tile until the panel hides it, so the finger is lifted only when there is
        // nothing left to drop.
        _play.RunUntil(() => !tile.IsActive);
        _play.FingerUp();

        var next = _run.Next().Ready();
        var home = tile.Position;
        // A touch elsewhere must not pull the tile along, as it would if the panel still took it
        // for held.
        _play.FingerDown(new(2, 300));
        _play.Run(0.2f);
        Assert.Equal(home, tile.Position);
        _play.FingerUp();
        _play.DragUi(tile, Slots(next).First(slot => slot.isQuestion).Node);

        // The tile may be right or wrong for this slot, so the test asks only that the drop was
        // judged once.
        Assert.Equal(1, next.Rights + next.Wrongs.Count);
    }

    [Fact]
    public void The_train_keeps_nothing_of_the_question_before()
    {
        var falling = AnswerRun.Sample(new("DragDrop1", "decrease"));
        var rising = AnswerRun.Sample(new("DragDrop1", "increase"));
        var gaps = Gaps(2);
        // One run asks a falling, a rising and a plain gap question in turn, so texts and pictures
        // of one would still show in the next if they were not reset.
        Ask(falling, rising, gaps).AnswerRight();

        var asked = _run.Next().Ready();
        Assert.Equal(rising.QuestionData[0].Text1, asked.Panel<BrindleDragDropType_1>().text1.Text);
        Assert.Equal((true, false), (_play.ShowsUi("Growing"), _play.ShowsUi("Shrinking")));
        asked.AnswerRight();

        _run.Next().Ready();
        // The plain gap question has no such text, so the label filled by the rising one must be
        // hidden again and the given slots must show their own.
        Assert.False(asked.Panel<BrindleDragDropType_1>().text1.Node.IsActive);
        Assert.All(
            gaps.OptionData.Where(slot => !slot.IsTrue),
            slot => Assert.Contains(slot.Text2, _play.ShownTexts())
        );
    }

    /// <summary>
    /// After the mistakes only the right tile is lit. Dropping it counts and turns the verdict
    /// right; dropping another ends the question as lost. Either way there is one end.
    /// </summary>
    [Theory]
    [InlineData("DragDrop1", true)]
    [InlineData("DragDrop1", false)]
    [InlineData("DragDrop5", true)]
    [InlineData("DragDrop5", false)]
    public void With_one_blank_the_right_tile_gets_a_last_chance(string template, bool taken)
    {
        var asked = Ask(Blanks(new(template), 1, 1));

        asked.AnswerWrong();
        Assert.All(Options(asked), tile => Assert.Equal(tile.isCorrect, tile.ParticleEffectObject!.IsActive));
        var (option, slot) = Move(asked, right: taken);
        _play.DragUi(option, slot);
        _run.Next();

        Assert.Equal((1, taken ? 1 : 0), (asked.Ends, asked.Rights));
        Assert.Equal([taken], _run.Verdicts);
    }

    [Theory]
    [InlineData("DragDrop4")]
    [InlineData("DragDrop6")]
    public void With_one_blank_a_wrong_tile_still_comes_back(string template)
    {
        var asked = Ask(WithOneBlank(template));
        var (option, slot) = Move(asked, right: false);
        var home = option.Position;

        _play.DragUi(option, slot);
        _play.Run(1.5f);

        Assert.Equal([1], asked.Wrongs);
        // The return is checked only after 1.5 seconds, because the wrong tile has to travel back
        // first.
        Assert.True(Vec3.Distance(home, option.Position) < 1);
        Assert.False(asked.Panel<BrindleDragDropTemplate>().Touclockeer.IsActive);
    }

    [Theory]
    [InlineData("DragDrop1", "increase")]
    [InlineData("DragDrop2", "Type1")]
    [InlineData("DragDrop3", "Type1")]
    [InlineData("DragDrop4", "Type1")]
    [InlineData("DragDrop5", "Type1")]
    public void After_three_mistakes_every_tile_finds_its_own_slot(string template, string layout)
    {
        var asked = Ask(Blanks(new(template, layout), 2, 5));

        asked.AnswerWrong();
        // The tiles travel to their slots by themselves, and Rights staying at 0 shows that these
        // landings are not counted as answers.
        _play.RunUntil(() => Slots(asked).All(HoldsItsTile), 2.4f);

        Assert.Equal([1, 2, 3], asked.Wrongs);
        Assert.Equal(0, asked.Rights);
    }

    /// <summary>
    /// An empty slot gives false. A tile must carry the slot's index and lie within one unit of its
    /// landing point, so one still on its way does not pass.
    /// </summary>
    private static bool HoldsItsTile(BrindleDragDropObject slot) =>
        slot.droppedObject?.Get<BrindleDragDropObject>() is { } tile
        && tile.indexData == slot.indexData
        && Vec3.Distance(slot.Get<BrindleDropHandler>()!.Landing, tile.Node.Position) < 1;

    private static QuestionDataJson Gaps(int count) => Blanks(Train, count, count);

    /// <summary>
    /// Tries seeds 0 to 99 in order and takes the first sample whose number of blanks lies between
    /// both bounds, inclusive. Gaps(2) therefore accepts exactly two. First throws if no seed fits.
    /// </summary>
    private static QuestionDataJson Blanks(Panel panel, int fewest, int most) =>
        Enumerable
            .Range(0, 100)
            .Select(seed => AnswerRun.Sample(panel, seed))
            .First(question =>
                question.OptionData.Count(slot => slot.IsTrue) is var count && count >= fewest && count <= most
            );

    /// <summary>Keeps one blank, which is not the first tile's.</summary>
    private static QuestionDataJson WithOneBlank(string template)
    {
        var question = AnswerRun.Sample(new(template));
        var kept = question.OptionData.First(slot => slot.index != question.MatchingData[0].index);
        question.OptionData = [kept];
        // The tiles must agree with the slots, so only the tile that belongs to the kept slot
        // stays marked as right.
        question.MatchingData.ForEach(tile => tile.IsTrue = tile.index == kept.index);
        return question;
    }

    private AskedQuestion Ask(params QuestionDataJson[] questions)
    {
        // The run is kept in the field so that tests can go on to its next question.
        _run = new(_play, Train, questions);
        return _run.Next().Ready();
    }
}
