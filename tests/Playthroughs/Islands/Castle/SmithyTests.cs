using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Playthroughs.Islands.Castle;

public sealed class SmithyTests
{
    private static Playtest InSmithy() => Playtest.OnIsland(Worlds.Oakhollow, floor: 2);

    private static Vec2 FreeAir(Playtest play) => play.Find("Anvil").Position.XY + new Vec2(0, 4.5f);

    private static float Glow(Node ingot) =>
        ingot.Get<Metal>()!.m_Renderer.OwnMaterial.GetColour(MaterialKeys.AddedColour).R;

    private static void Strike(Playtest play, string target)
    {
        play.Carry("ForgeHammer", to: FreeAir(play));
        play.MoveTo(target, by: "Head");
    }

    [Fact]
    public void An_ingot_becomes_what_is_stamped_on_it_unless_the_hammering_is_cut_short()
    {
        using var play = InSmithy();
        Strike(play, "CopperIngot");
        play.Run(1.6f);
        Assert.DoesNotContain(CastleSounds.Floor3.HammerHit, play.Sounds.Played);
        play.MoveTo(FreeAir(play));

        play.MoveTo("IronIngot", by: "Head");
        play.Run(0.7f);
        Assert.Contains(CastleSounds.Floor3.HammerHit, play.Sounds.Played);
        play.SaveNow();
        play.Lift();
        play.Run(1);
        play.LeaveAndComeBack();
        Assert.Equal((1, 1), (play.Count("IronIngot"), play.Count("ForgedSword")));

        Strike(play, "IronIngot");
        play.RunUntil(() => play.Count("IronIngot") == 0);
        play.Run(0.2f);
        play.Run(1.6f);
        play.MoveTo(FreeAir(play) + Vec2.Right * 2);
        play.Drop();
        Assert.Equal(2, play.Count("ForgedSword"));

        // A stack is not hammered, but the magic ingot on top of it earns its sticker on the anvil.
        play.Drag("IngotCrate", onto: FreeAir(play) + new Vec2(-1.5f, -5));
        play.Drag("IngotCrate", onto: "GoldIngot/Spot");
        Assert.True(play.Find("FlameIngot").IsInside("GoldIngot"));
        Assert.False(play.Find("ForgeHammer").Get<Hammer>()!.CheckMetalAvailability(play.Find("GoldIngot")));
        play.Drag("FlameIngot", onto: "Anvil/Reach");
        Strike(play, "FlameIngot");
        play.RunUntil(() => play.Count("FlameSword") > 0);
        play.Run(0.6f);
        play.LeaveAndComeBack();
        Assert.Equal((0, 1, 2), (play.Count("FlameIngot"), play.Count("FlameSword"), play.Count("ForgedSword")));
    }

    [Fact]
    public void Metal_glows_in_the_hearth_and_the_fire_flares_for_bellows_and_coal()
    {
        using var play = InSmithy();
        play.Drag("IronIngot", onto: "Forge/Hearth/Spot2");
        Assert.Contains(CastleSounds.Floor3.KalveMetalHeating, play.Sounds.Played);
        play.LeaveAndComeBack();

        play.Tap("Bellows");
        play.Run(0.4f);
        play.Tap("Bellows");
        Assert.Single(play.Sounds.Played, CastleSounds.FireSnapAdditive);
        play.Drag("CoalScuttle", onto: "Forge/Fire/Reach");
        play.Run(1.5f);
        Assert.Equal(0, play.Count("CoalLump"));
        Assert.Equal(2, play.Sounds.Played.Count(sound => sound == CastleSounds.FireSnapAdditive));
        Assert.Equal(163 / 255f, Glow(play.Find("IronIngot")), 0.01);

        play.Drag("IronIngot", onto: "Anvil/Reach");
        play.JumpToFloor(1);
        play.JumpToFloor(2);
        play.Run(9);
        Assert.True(Glow(play.Find("IronIngot")) > 0.6f);
        play.Run(4);
        Assert.Equal(0, Glow(play.Find("IronIngot")));
        Assert.True(Glow(play.Find("CopperIngot")) > 0.6f);
    }

    [Fact]
    public void The_grindstone_spins_down_to_a_smile_and_rewards_a_blade_after_a_second()
    {
        using var play = InSmithy();
        var wheel = play.Find("Grindstone").Get<GrindWheel>()!;
        play.Tap("Grindstone");
        play.Run(0.5f);
        Assert.True(play.Sounds.IsAudible(CastleSounds.Floor3.SharpeningGuns));
        play.RunUntil(() => wheel.Node["Face/Glad"].IsActive);
        Assert.Equal(0, wheel.m_Animator.GetFloat(GrindWheel.SpeedParameter));

        play.Grab("ForgedSword");
        foreach (var (seconds, isSharp) in new[] { (0.5f, false), (1.2f, true) })
        {
            play.MoveTo(FreeAir(play));
            play.Sounds.Played.Clear();
            play.MoveTo("Grindstone/Sparks", by: "Edge");
            play.Run(seconds);
            Assert.True(wheel.m_Particle.Emitting);
            play.MoveTo(FreeAir(play));
            Assert.Equal(isSharp, play.Sounds.Played.Contains(CastleSounds.MagicDust));
        }

        play.MoveTo("Grindstone/Sparks", by: "Edge");
        play.Run(0.6f);
        play.SaveNow();
        Assert.False(wheel.m_Particle.Emitting);
    }
}
