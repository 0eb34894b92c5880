namespace Marrowvale.Playthroughs.Around.Menus;

public class HandOverTests
{
    [Fact]
    public void The_title_waits_unseen_and_unheard_until_the_learning_screens_hand_over()
    {
        using var play = LearningPlaytest.SignedIn(withGame: true);
        play.Run(3);
        Assert.IsType<IntroState>(StateManager.Current);
        Assert.Null(Stage.Find("Logo/Ribbon"));
        Assert.False(play.Sounds.IsAudible("Music_Title"));

        BrindleUI.Instance.Toggle(false);
        play.Run(1);
        Assert.Equal(Vec3.One, Stage.Find("Logo/Ribbon")!.LocalScale);
        Assert.True(play.Sounds.IsAudible("Music_Title"));
    }
}
