/*
 * Plays through pouring, drinking and filling on a practice floor, and judges the result by the
 * amounts, colours, sprites and sounds of the vessels. Each test sets out its vessels at marks,
 * carries one with the finger and lets time run until an amount is reached. Amounts are whole
 * numbers, and a transfer has to keep their sum. Several tests then leave the floor or restart in
 * order to compare what was saved, so vessels are looked up again afterwards.
 */
namespace Marrowvale.Playthroughs.Things.Holding;

public class LiquidTests
{
    private const float Ground = -3.5f;

    /// <summary>
    /// The jug starts three units to one side of the glass (9 - 0.6 * 5 = 6, or 12) and is held on
    /// that same side, so both rows must give mirrored results.
    /// </summary>
    [Theory]
    [InlineData(-0.6f, -1)]
    [InlineData(0.6f, 1)]
    public void A_jug_waits_then_turns_to_the_glass_and_fills_it(float side, int direction)
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(Vessels.JuiceJug, at: floor.Mark(9 + side * 5, Ground));
            floor.Put(Vessels.Glass, at: floor.Mark(9, Ground));
        });
        var tilt = play.Find("JuiceJug/Tilt");
        var glass = In(play, "Glass");
        Assert.False(play.Find("Glass/Level").IsActive);
        play.Carry("JuiceJug", to: glass.Node.Position.XY + new Vec2(side, 0.8f));
        // Still empty right after the carry: pouring must not begin the moment the jug arrives.
        Assert.Equal(0, glass.m_LiquidValue);

        play.RunUntil(() => glass.m_LiquidValue >= 500);
        // DeltaAngle folds the angle into a signed one, so a tilt given as 320 compares as -40.
        // Rounding takes off what float rotation adds.
        Assert.Equal(
            (direction, 40f * direction),
            (tilt.LocalScale.X, Maths.DeltaAngle(0, MathF.Round(tilt.LocalAngles.Z)))
        );
        Assert.True(play.Sounds.IsAudible(CastleSounds.WaterLoop));
        // Taken at about 500 of 1000, to show later that the full glass has another picture.
        var half = play.Find("Glass/Level").Get<SpriteView>()!.Sprite;

        play.Run(1.5f);
        Assert.True(tilt.LocalRotation == Quat.Identity && tilt.LocalScale == Vec3.One);
        Assert.False(play.Sounds.IsAudible(CastleSounds.WaterLoop));
        Assert.NotSame(half, play.Find("Glass/Level").Get<SpriteView>()!.Sprite);

        play.LeaveAndComeBack();
        Assert.Equal((2000, 1000), (In(play, "JuiceJug").m_LiquidValue, In(play, "Glass").m_LiquidValue));
        Assert.True(play.Find("Glass/Level").IsActive);
        Assert.Equal(Drinks.OrangeJuice.ToHex(), play.Find("Glass/Level").Get<SpriteView>()!.Tint.ToHex());
    }

    /// <summary>
    /// The two waits are the check. The first ends just below 600, so the other 300 must be drunk
    /// after the mug itself has been moved to the mouth.
    /// </summary>
    [Fact]
    public void A_cup_is_drunk_whether_it_or_the_finger_below_it_is_on_the_mouth()
    {
        using var play = Playtest.OnPractice(floor => floor.Put(Vessels.CocoaMug, at: floor.Mark(5, Ground)));
        var mouth = play.Put(People.Boy, at: (9, Ground)).Subtree().First(node => node.Name == "Mouth");
        var mug = In(play, "CocoaMug");
        play.Grab(mug.Node);
        play.FingerMove(play.OnScreen(mouth));
        play.RunUntil(() => mug.m_LiquidValue < 600);
        play.MoveTo(mouth);
        play.RunUntil(() => mug.m_LiquidValue < 300);
    }

    [Fact]
    public void Drinks_mix_by_their_amounts_and_a_save_in_mid_pour_spills_nothing()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Put(Vessels.MilkGlass, at: floor.Mark(4, Ground));
            floor.Put(Vessels.BerryBottle, at: floor.Mark(14, Ground));
            floor.Put(Vessels.Jug, at: floor.Mark(9, Ground));
        });
        play.Carry("MilkGlass", to: "Jug/Opening");
        play.RunUntil(() => In(play, "MilkGlass").m_LiquidValue == 0);
        // The empty glass is put aside first, because the finger has to be free for the bottle.
        play.MoveTo((4, Ground));
        play.Drop();
        play.Carry("BerryBottle", to: "Jug/Opening");
        // Stopping near 2000 leaves equal parts of milk and juice, hence the plain average below.
        // Had the bottle run dry at 3000, milk would be only a third.
        play.RunUntil(() => In(play, "Jug").m_LiquidValue >= 2000);
        play.SaveNow();
        play.StartAgain(killed: true);

        var jug = In(play, "Jug");
        Assert.Equal(3000, jug.m_LiquidValue + In(play, "BerryBottle").m_LiquidValue);
        Assert.Equal(0, In(play, "MilkGlass").m_LiquidValue);
        Assert.Equal((Drinks.Milk.G + Drinks.BerryJuice.G) / 2, jug.GetColor().G, 0.02f);
    }

    [Fact]
    public void A_tap_fills_a_cup_only_while_it_is_open_and_stays_as_it_was_left()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Tap(at: floor.Mark(9, Ground));
            floor.Put(Vessels.Cup, at: floor.Mark(4, Ground));
        });
        Assert.Equal(0, HoldUnder(seconds: 1));
        play.Tap("Tap");
        play.LeaveAndComeBack();
        Assert.True(play.Sounds.IsAudible(CastleSounds.WaterLoop));
        // The cup keeps what it has between calls. One second gives roughly 600, and two more
        // would pass 1000, so the next line also proves that it stops when full.
        Assert.InRange(HoldUnder(seconds: 1), 450, 750);
        Assert.Equal(1000, HoldUnder(seconds: 2));

        play.Tap("Tap");
        play.LeaveAndComeBack();
        Assert.False(play.Find("Tap/Stream").IsActive);

        int HoldUnder(float seconds)
        {
            play.Carry("Cup", to: (8.6, Ground + 1));
            play.Run(seconds);
            // Moved away before it is dropped, so that an open tap adds nothing beyond the given
            // seconds.
            play.MoveTo((4, Ground));
            play.Drop();
            return In(play, "Cup").m_LiquidValue;
        }
    }

    [Fact]
    public void The_keg_fills_a_jug_that_is_held_under_it()
    {
        using var play = Playtest.OnPractice(floor =>
        {
            floor.Keg(at: floor.Mark(9, Ground));
            floor.Put(Vessels.Jug, at: floor.Mark(9, Ground - 0.1f));
        });
        // The jug already stands below the keg here, so these two seconds show that standing there
        // is not enough.
        play.Run(2);
        Assert.Equal(0, In(play, "Jug").m_LiquidValue);
        play.Carry("Jug", to: (9, Ground + 0.4));
        play.Run(4);
        Assert.Equal(
            (3000, Drinks.GrapeJuice.ToHex()),
            (In(play, "Jug").m_LiquidValue, In(play, "Jug").GetColor().ToHex())
        );
    }

    /// <summary>
    /// Searches anew at each call, so after a reload it reads the vessel that is there now.
    /// </summary>
    private static LiquidContainer In(Playtest play, string vessel) => play.Find(vessel).Get<LiquidContainer>()!;
}
