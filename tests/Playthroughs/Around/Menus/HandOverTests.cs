/*
 * Covers the two places where the learning screens and the game meet: the title beneath them at
 * the start, and the visit saved on the way back to the map. Both tests sign in through
 * LearningPlaytest and then look at the stage, the sounds and the shown texts.
 */
namespace Marrowvale.Playthroughs.Around.Menus;

public class HandOverTests
{
    [Fact]
    public void The_title_waits_unseen_and_unheard_until_the_learning_screens_hand_over()
    {
        using var play = LearningPlaytest.SignedIn(withGame: true);
        play.Run(3);
        Assert.IsType<IntroState>(StateManager.Current);
        // The game is already in its title state, yet neither ribbon nor music may appear until
        // the screens above are toggled off.
        Assert.Null(Stage.Find("Logo/Ribbon"));
        Assert.False(play.Sounds.IsAudible("Music_Title"));

        BrindleUI.Instance.Toggle(false);
        play.Run(1);
        Assert.Equal(Vec3.One, Stage.Find("Logo/Ribbon")!.LocalScale);
        Assert.True(play.Sounds.IsAudible("Music_Title"));
    }

    [Fact]
    public void On_the_map_the_family_learns_that_the_disk_is_full_and_can_save_the_visit()
    {
        using var play = LearningPlaytest.SignedInOn(PracticeIsland.World);
        var first = play.Find("Die").Position.X;
        play.Drag("Die", onto: (first + 3, -3));
        // The place is read back after the drag, since the die may not rest exactly where it was
        // dropped.
        var moved = play.Find("Die").Position.X;

        // With so little room the save made on leaving fails, and so does the first retry, which
        // then explains the reason.
        play.Disk.Room = 10;
        play.Press(Key.Escape);
        play.RunUntil(() => RetryNotice.IsShown);
        play.TapUi("Try again");
        play.Run(0.1f);
        Assert.Contains("This computer's disk is full. Please make some room and try again.", play.ShownTexts());

        play.Disk.Room = int.MaxValue;
        play.TapUi("Try again");
        play.Run(0.1f);
        Assert.False(RetryNotice.IsShown);
        // Starting again as if killed means the die's place can only come from what the second
        // retry stored.
        play.StartAgain(killed: true);
        Assert.Equal(moved, play.Find("Die").Position.X, 0.01f);
    }
}
