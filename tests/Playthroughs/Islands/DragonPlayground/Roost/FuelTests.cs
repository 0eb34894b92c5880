/*
 * Plays with the dragons' fuel: pumps that fill a dragon, the fire that burns the fuel, and the
 * gauge that warns when little is left. A dragon sits on a pump until it is full, leaves by
 * itself, and then spends its fuel while its head is held. GetFireIndex tells the kind of fuel and
 * GetFireTime how many seconds remain, and the tests compare both across floors, returns and
 * interruptions.
 */
using Marrowvale.Content.Dragons;

namespace Marrowvale.Playthroughs.Islands.DragonPlayground.Roost;

public class FuelTests
{
    [Theory]
    [InlineData("LavaPump", 3, RovidavSounds.FireSpit)]
    [InlineData("FrostPump", 1, RovidavSounds.Breathe_Ice)]
    [InlineData("LightningPump", 2, RovidavSounds.Breathe_Lightning)]
    public void A_pump_fills_a_dragon_with_its_fuel_whatever_comes_between(string pump, int kind, string breath)
    {
        using var play = RoostPlay.Start();
        play.Seat(play.Pickle, pump);
        play.SaveNow();
        play.Run(0.3f);
        play.GoDownAndBack();

        // Lightning would have finished before the island is back.
        if (kind != (int)Fuel.Lightning)
        {
            play.LeaveAndComeBack();
        }

        play.LookAt(play.Find(pump).Position.X);
        play.Run(0.6f);
        Assert.True(play.Pickle.IsInside(pump) && play.Sounds.IsAudible(RovidavSounds.GlugFuel));
        Assert.Equal(ExpressionType.Fire, play.Pickle.Get<CharacterEmotions>()!.GetLastAnimation());

        play.RunUntil(() => !play.Pickle.IsInside(pump), 10);
        play.Run(2);
        // A filling ends at 30 seconds, neither lost nor counted twice by the interruptions.
        Assert.Equal((kind, 30), (play.Pickle.Fire.GetFireIndex(), play.Pickle.Fire.GetFireTime()));
        Assert.False(play.Sounds.IsAudible(RovidavSounds.GlugFuel));
        // Inactive emitters are included, so the effects must be removed and not just switched
        // off.
        Assert.Empty(play.Find(pump).GetAllBelow<ParticleEmitter>(includeInactive: true));

        play.LeaveAndComeBack();
        play.HoldHead(play.Pickle);
        play.Run(1.8f);
        Assert.Contains(breath, play.Sounds.Played);
        // Holding the head for 1.8 s should leave about 30 - 1.8 = 28.2 seconds; the range allows
        // 0.2 either way for the start of the breath.
        Assert.InRange(play.Pickle.Fire.GetFireTime(), 28, 28.4f);
    }

    [Theory]
    [InlineData("LavaPump")]
    [InlineData("FrostPump")]
    [InlineData("LightningPump")]
    public void A_dragon_that_is_let_go_on_a_pump_sits_down_on_its_pad(string pump)
    {
        using var play = RoostPlay.Start();
        // The dragon is let go over the tank, not the pad, and must still be caught by the pump.
        play.Bring(play.Pickle, play.Find($"{pump}/Pump/Tank").Middle);
        play.Drop();
        Assert.True(play.Pickle.IsInside(pump));
    }

    [Fact]
    public void A_pump_shows_what_it_does_and_stops_when_its_dragon_is_taken_away()
    {
        using var play = RoostPlay.Start();
        play.Tap("FrostPump/Pump");
        play.Run(1);
        Assert.NotEmpty(play.Find("FrostPump").GetAllBelow<HermiteSpriteStreamEntity>());
        play.GoDownAndBack();
        play.Run(3);
        // The demonstration must also run out after the floor was left in the middle of it.
        Assert.Empty(play.Find("FrostPump").GetAllBelow<HermiteSpriteStreamEntity>());

        play.Seat(play.Pickle, "FrostPump");
        play.RunUntil(() => play.Pickle.Fire.GetFireTime() > 0);
        play.Bring(play.Pickle, new(9, 11.5f));
        // The fuel is read once the dragon is off the pump but still in the finger; two seconds
        // later it must be the same, so the pump adds nothing more and hovering burns nothing.
        var fuel = play.Pickle.Fire.GetFireTime();
        play.Drop();
        play.Run(2);
        Assert.Equal(fuel, play.Pickle.Fire.GetFireTime());
        Assert.Equal(0, RoostPlay.GaugesShown);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_dragon_that_runs_dry_frowns_and_relights_only_if_it_is_still_held(bool held)
    {
        using var play = RoostPlay.Start();
        var fire = play.Pickle.Fire;
        fire.SetFireIndex((int)Fuel.Frost, setNotAdd: false, 0.5f);
        play.HoldHead(play.Pickle);
        // Half a second of fuel is long gone after 1.7 s, so the dragon has run dry while still
        // held.
        play.Run(1.7f);
        Assert.Equal(ExpressionType.Mad, play.Pickle.Get<CharacterEmotions>()!.GetLastAnimation());
        if (!held)
        {
            play.Lift();
        }

        play.Run(1);
        // Either way it falls back to its own fire, but that fire burns only while the head is
        // held.
        Assert.Equal((ColorDragonFire.OwnFire, held), (fire.GetFireIndex(), fire.m_FireEnabled));
    }

    /// <summary>
    /// The head is held for 0.2 s, so about 12.3 seconds remain without a gauge and 11.7 with one:
    /// the limit lies between them.
    /// </summary>
    [Theory]
    [InlineData(12.5f, 0)]
    [InlineData(11.9f, 1)]
    public void The_gauge_shows_when_fuel_is_low(float seconds, int gauges)
    {
        using var play = RoostPlay.Start();
        play.Pickle.Fire.SetFireIndex((int)Fuel.Frost, setNotAdd: true, seconds);
        play.HoldHead(play.Pickle);
        play.Run(0.2f);
        Assert.Equal(gauges, RoostPlay.GaugesShown);
    }
}
