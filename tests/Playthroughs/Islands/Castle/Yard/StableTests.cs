using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Playthroughs.Islands.Castle.Yard;

public class StableTests
{
    [Fact]
    public void The_brush_raises_hair_where_it_rubs_and_the_comb_falls_silent_when_put_down()
    {
        using var play = YardPlay.Start();
        var horse = play.Find("Horse");
        var mane = Hair(DynamicBrushType.Head);
        var coat = Hair(DynamicBrushType.Body);
        var rump = play.Find("Horse/Body").Position.XY + new Vec2(0.7f, -0.4f);
        play.Carry("Brush", to: rump + Vec2.Right * 2);
        play.MoveTo(rump);
        Assert.True(coat.Count > 0 && mane.Count == 0);
        play.RunUntil(() => horse.Get<CharacterEmotions>()!.GetLastAnimation() == ExpressionType.Laugh);
        play.MoveTo(play.Find("Horse/Head").Position.XY + Vec2.Up * 3);
        play.MoveTo(play.Find("Horse/Head").Position.XY + Vec2.Up * 0.6f);
        Assert.True(mane.Count > 0);
        play.Drop();
        Assert.False(mane.Emitting || coat.Emitting);

        play.Grab("CurryComb");
        play.Run(0.3f);
        Assert.True(play.Sounds.IsAudible(CastleSounds.Floor1.HorseComb));
        play.Drop();
        play.Run(0.5f);
        Assert.False(
            play.Sounds.IsAudible(CastleSounds.Floor1.HorseComb) || play.Find("CurryComb").Get<Comb>()!.IsPressed()
        );

        ParticleEmitter Hair(DynamicBrushType part) =>
            horse.GetAllBelow<HorseHairController>().Single(hair => hair.m_Type == part).Get<ParticleEmitter>()!;
    }

    [Fact]
    public void The_horse_laughs_at_the_first_quick_stroke_however_gently_the_brush_arrives()
    {
        using var play = YardPlay.Start();
        var face = play.Find("Horse").Get<CharacterEmotions>()!;
        var rump = play.Find("Horse/Body").Position.XY + new Vec2(0.7f, -0.4f);
        play.Carry("Brush", to: rump + Vec2.Up * 3);
        play.FingerMove(play.OnScreen(rump), seconds: 5);
        Assert.NotEqual(ExpressionType.Laugh, face.GetLastAnimation());

        play.MoveTo(rump + Vec2.Right * 0.6f);
        play.RunUntil(() => face.GetLastAnimation() == ExpressionType.Laugh, withinSeconds: 2);
    }

    [Fact]
    public void The_oldest_guest_leaves_a_full_barn_and_returns_when_there_is_room()
    {
        using var play = YardPlay.Start();
        play.Drag("Carrot", onto: "Barn/Reach");
        Assert.False(play.Find("Carrot").IsInside("Barn"));
        play.Drag("Puppy", onto: "Barn/Reach");
        play.Drag("Chick", onto: "Barn/Reach");
        play.Drag("Toddler", onto: "Barn/Reach");
        Assert.True(play.Find("Toddler").IsInside("Barn"));
        Assert.Equal(0, play.Find("Toddler").Parent!.LocalPosition.X, 2);

        // The lamb is still on its way out.
        play.LeaveAndComeBack();
        Assert.True(play.Find("Lamb").IsInside("Stack"));
        Assert.False(play.CanTouch("Lamb"));
        Assert.Equal(["Piglet", "Puppy", "Chick", "Toddler"], Guests(play));

        play.Drag("Toddler", onto: play.Before("Barn"));
        play.Run(1);
        Assert.Equal(["Lamb", "Piglet", "Puppy", "Chick"], Guests(play));
        Assert.All(
            Guests(play),
            guest => Assert.Equal(FarmHouseSH.Lay, play.Find(guest).Get<CharacterAnimator>()!.MainAnimation)
        );
        Assert.True(play.CanTouch("Lamb"));

        play.Drag("Toddler", onto: "Barn/Reach");
        play.Run(1);
        Assert.True(play.Find("Lamb").IsInside("Stack"));
    }

    private static string[] Guests(Playtest play) =>
        [
            .. play.Find("Barn")
                .Get<FarmHouseSH>()!
                .GetSnappedSnappers()
                .OfType<Snapper>()
                .Select(guest => RegistratorNamesAndIds.TruncateId(guest.Name)),
        ];
}
