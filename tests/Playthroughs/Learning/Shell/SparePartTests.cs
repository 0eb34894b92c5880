/*
 * Puts small components on bare nodes by hand, lets the world's clock run and checks what they did
 * to their node, the log or the web. Tests that need nodes and time alone use a plain TestWorld,
 * while those that touch the mascot, the star banners or the count of web calls start from a
 * signed-in LearningPlaytest. Several components are reached through static instances, so each
 * test opens a world of its own and disposes of it at the end.
 */
using Brindle.Animation;
using Brindle.IntroOutro;
using Brindle.OnBoarding;
using Brindle.SpriteAnimation;
using Brindle.Tween.Utility;
using Marrowvale.Content.Learning;
using Marrowvale.Learning.Accounts;
using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Playthroughs.Learning.Shell;

/// <summary>The small components of the learning layer that no screen holds.</summary>
public sealed class SparePartTests
{
    [Fact]
    public void Only_the_first_keeper_of_each_kind_outlives_its_scene()
    {
        using var world = new TestWorld();
        var parent = new Node("Parent");
        Node[] nodes =
        [
            new Node().Add<DontDestroy>().Node,
            new Node().Add<DontDestroy>().Node,
            new Node("First", parent).Add<DontDestroyParent>().Node,
            new Node("Second", parent).Add<DontDestroyParent>().Node,
            new Node("Leaver"),
        ];
        // The empty scene at index 9 gives the last node somewhere to go, and loading it clears
        // out whatever is not kept.
        Stage.Register("Other", () => { }, 9);
        nodes[^1].Add<goToScene>().GoToScene(9);
        world.Step(3);

        // A destroyed node compares equal to null here. "Second" goes although it shares its
        // parent with "First", and "Leaver" goes because it has no keeper.
        Assert.Equal([true, false, true, false, false], nodes.Select(node => node != null));
    }

    [Fact]
    public void A_spinner_turns_a_tile_follows_and_a_button_comes_in_its_time()
    {
        using var world = new TestWorld();
        var wheel = new Node();
        var place = new Node { Position = new(3, 4, 0) };
        var button = new Node();
        button.SetActive(false);
        wheel.Add(() => new BrindleRotateUtility { target = wheel, Speed = 90 });
        var spoke = new Node("Spoke", wheel);
        spoke.LocalPosition = new(1, 0, 0);
        var tile = new Node().Add(() => new BrindleTweenFollow { dummy = place });
        var waiter = new Node().Add(() => new BrindleGamePlayBtn { numbernookBtn = button });
        waiter.StartRoutine(waiter.waitToEnable(1.5f));

        world.Run(1);
        // At 90 degrees a second, one second carries the spoke from (1, 0) to (0, -1), a clockwise
        // quarter turn.
        Assert.Equal(-1, spoke.Position.Y, 0.01f);
        // One second is short of the 1.5 the button waits for; the next second passes it.
        Assert.Equal((place.Position, false), (tile.Node.Position, button.IsActive));
        world.Run(1);
        Assert.True(button.IsActive);
    }

    [Fact]
    public void Marks_come_and_go_with_each_tap()
    {
        using var world = new TestWorld();
        var mark = new Node();
        mark.Add<BrindleSelectInterest>().OnInterestClick();
        Assert.False(mark.IsActive);
        mark.Add<BrindleSelectSubject>().OnSubjectClick();
        Assert.True(mark.IsActive);
    }

    [Theory]
    [InlineData(typeof(ResetAnimator))]
    [InlineData(typeof(ResetAnimatorHandler))]
    public void Switching_a_reset_on_rests_the_mascot(Type kind)
    {
        using var play = LearningPlaytest.SignedIn();
        play.Run(1);
        new Node().Add(kind);
        Assert.Contains(play.Logged, entry => entry.Message == "ResetAnimator Owl");
    }

    [Fact]
    public void The_tall_star_banners_count_too()
    {
        using var play = LearningPlaytest.SignedIn();
        Stage.Build(() => QuestionSamplesScene.StarBanners<IntroScreenPortrait>(3));
        play.RunUntil(() => IntroScreenPortrait.instance.canNext, 8);
        Assert.Equal(["1", "2", "3"], Stage.Find("CountBanners")!.GetAllBelow<UiLabel>().Select(label => label.Text));
    }

    [Fact]
    public void Holders_without_behaviour_ask_for_nothing_and_the_first_is_the_instance()
    {
        using var world = LearningPlaytest.SignedIn();
        world.Run(2);
        // Counted after start-up has had two seconds, so that its own requests are not blamed on
        // the holders.
        var calls = world.Web.Calls.Count;
        Type[] kinds =
        [
            typeof(BrindleCustomizationManager),
            typeof(BrindleInstantiateObject),
            typeof(BrindleLoadScreen),
            typeof(CleverTapPN),
            typeof(DynamicOnBoardingAge),
            typeof(DynamicOnBoardingEnterName),
            typeof(FirebasePN),
            typeof(GoogleClassroomInterface),
            typeof(MascotAnimationController),
            typeof(RenderTextureFix),
            typeof(SetDefaultSelectedAge),
        ];
        Node[] holders = [new(), new()];
        // The first holder gets all the kinds before the second gets one, so an instance on the
        // second would mean it had been overwritten.
        Array.ForEach(holders, holder => Array.ForEach(kinds, kind => holder.Add(kind)));
        world.Step(3);

        Assert.Equal(calls, world.Web.Calls.Count);
        Assert.Same(holders[0], BrindleLoadScreen.Instance.Node);
        Assert.Same(holders[0], BrindleInstantiateObject.instance!.Node);
    }
}
