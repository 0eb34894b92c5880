/*
 * Carries the shipyard's hand tools, welding pistol, star ray and water guns to where they work,
 * and checks how they start, stop and come to rest. The tests hold a tool with one finger, let
 * time run, and read its sound, its particle emitter or its state. Several save around the moment
 * of release, so a save must not disturb how the tool stops or returns. Where the island is left
 * and entered again, things are found anew by name.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

public sealed class ShipToolTests
{
    private const string Pistol = "WeldingPistol";

    [Fact]
    public void Each_tool_works_only_while_it_is_held_against_a_hull()
    {
        using var play = Shipyard.Arrive();
        var planks = play.Find("Stocks").Position.XY + Vec2.Up * 1.5f;
        var whale = play.Whale.Position.XY;
        (string Tool, string Sound, Vec2 Hull)[] jobs =
        [
            ("ShipwrightsHammer", VikingSounds.AxeChop, planks),
            ("ShipwrightsSaw", VikingSounds.SawSwing, planks),
            ("RotarySaw", VikingSounds.SawRun, whale),
            ("ShipwrightsDrill", MountainSounds.Floor1.DwarfDrillLoop, planks),
        ];
        foreach (var (name, sound, hull) in jobs)
        {
            var tool = play.Find(name).Get<BoilPistol>()!;
            // Held 4 units above the planks the tool must still be idle, which shows that contact
            // with a hull starts it and not the grip.
            play.Carry(name, to: planks + Vec2.Up * 4);
            Assert.False(tool.IsWorking);

            play.MoveTo(hull, by: "Bite");
            play.RunUntil(() => tool.IsWorking && play.Sounds.IsAudible(sound), 2);
            // The hammer passes by its type alone; the other tools must have a running emitter.
            Assert.True(tool is HammerOnShip || tool.GetBelow<ParticleEmitter>()!.Emitting);

            play.SaveNow();
            play.Lift();
            play.Run(1);
            Assert.False(tool.IsWorking || play.Sounds.IsAudible(sound));
        }
    }

    [Fact]
    public void The_pistol_welds_within_reach_of_its_hose_and_stays_where_it_falls()
    {
        using var play = Shipyard.Arrive();
        var pistol = play.Find(Pistol);
        var anchor = play.Find("ShipWelder/Anchor").Position.XY;
        play.Carry(Pistol, to: play.Find("Stocks").Position.XY + Vec2.Up);
        play.Run(0.3f);
        Assert.True(play.Sounds.IsAudible(VikingSounds.Welding));
        Assert.InRange(Vec2.Distance(pistol.Position.XY, play.Find("ShipWelder/Atom9").Position.XY), 0, 0.05f);

        // The target is about 8.3 units from the anchor (8 across, 2.2 up), beyond the hose's
        // reach of 7, so the pistol stops at 7 and the welding goes silent.
        play.MoveTo(anchor + new Vec2(-8, 2.2f));
        Assert.Equal(7, Vec2.Distance(anchor, pistol.Position.XY), 0.01f);
        Assert.False(play.Sounds.IsAudible(VikingSounds.Welding));
        play.Lift();
        // Gives the released pistol time to land; it must then be idle and out of the dragging
        // folder, and its resting place is kept for an exact comparison after the return.
        play.Step(3);
        play.SaveNow();
        var landed = pistol.Position.XY;
        Assert.Equal(GroundPistolBehaviourModel.Idle, pistol.State);
        Assert.InRange(landed.X - anchor.X, -7, -5);
        Assert.InRange(landed.Y - anchor.Y, -2, 2);
        Assert.Empty(DestinationManager.Instance.m_DraggingFolder.Children);

        play.JumpToFloor(0);
        play.LeaveAndComeBack();
        Assert.True(play.CanTouch(Pistol));
        Assert.Equal(landed, play.Find(Pistol).Position.XY);
        play.Drag(Pistol, onto: anchor + new Vec2(-2, -2.6f));
        play.Run(0.5f);
        Assert.Equal(anchor.X - 2, play.Find(Pistol).Position.X, 0.3f);
    }

    [Fact]
    public void The_star_ray_shines_under_a_finger_and_in_a_hand()
    {
        using var play = Shipyard.Arrive();
        Assert.False(Shines());
        play.Grab("StarRay");
        Assert.True(Shines());
        play.Drop();
        play.Run(0.4f);
        Assert.False(Shines());

        play.Drag(
            "StarRay",
            onto: play.Find("Shipwright").GetBelow<CharacterTriggerHand>()!.Node,
            by: CharacterTriggerHand.Mark
        );
        play.Run(0.4f);
        Assert.True(Shines());
        play.JumpToFloor(0);
        play.LeaveAndComeBack();
        play.ScrollTo("Shipwright");
        play.Run(0.4f);
        Assert.True(Shines());

        // Looks the ray up at every call, so it also serves after LeaveAndComeBack.
        bool Shines() => play.Find("StarRay")["Rays"].IsActive;
    }

    [Fact]
    public void The_guns_soap_a_ship_and_rinse_it_and_go_back_to_their_hooks()
    {
        using var play = Shipyard.Arrive();
        var ship = play.Whale;
        var gun = play.Find("SoapGun");
        var foam = ship.Get<BubblesEffect>()!;
        var beside = ship.Position.XY + new Vec2(2.6f, -0.4f);
        play.Carry("SoapGun", to: beside);
        play.Run(1);
        Assert.True(foam.HasBodyEffect());
        play.MoveTo(beside + Vec2.Up * 4);
        play.SaveNow();
        play.Lift();
        play.Run(1.5f);
        // A local position of zero means that the gun sits at its parent's origin again, back on
        // its hook.
        Assert.Equal(Vec3.Zero, gun.LocalPosition);
        Assert.DoesNotContain(gun.GetAllBelow<ParticleEmitter>(), jet => jet.Emitting);

        var hung = play.Find("RinseGun/Gun").LocalScale;
        play.Grab("RinseGun");
        // Where is lazy, so IsOn is asked as the loop reaches a patch, and one already rinsed from
        // a neighbour's place is passed over.
        foreach (var patch in play.Find("ShipWhale").GetAllBelow<Putos>().Where(patch => patch.IsOn()))
        {
            play.MoveTo(patch.Node.Position.XY + new Vec2(2, 0));
            play.Run(0.4f);
        }

        Assert.False(foam.HasBodyEffect());
        play.Lift();
        Assert.Equal(hung, play.Find("RinseGun/Gun").LocalScale);
    }

    /// <summary>
    /// The level begins at 3, since the first Up gives 4, and is held between 1 and 5: the third Up
    /// leaves it at 5 and the fifth Down leaves it at 1.
    /// </summary>
    [Fact]
    public void The_machines_level_changes_a_held_guns_jet_and_is_kept()
    {
        using var play = Shipyard.Arrive();
        var gun = play.Find("SoapGun");
        play.Carry("SoapGun", to: play.Whale.Position.XY + new Vec2(2.6f, 0));
        (string Key, int Level)[] presses =
        [
            ("Up", 4),
            ("Up", 5),
            ("Up", 5),
            ("Down", 4),
            ("Down", 3),
            ("Down", 2),
            ("Down", 1),
            ("Down", 1),
            ("Up", 2),
        ];
        foreach (var (key, level) in presses)
        {
            // Uses a second finger, as the first is still holding the gun.
            play.Tap($"Washer{key}", finger: 1);
            var jets = gun.Get<VikingsWaterGunStreams>()!;
            // Assert.Single fails on none or several, so exactly one jet body may be enabled; for
            // level 4 it must be the one at index 3.
            var jet = Assert.Single(jets.m_DynamicBodies, body => body!.IsEnabled())!;
            Assert.Equal(jets.m_DynamicBodies[level - 1], jet);
            Assert.True(jet.m_CollisionTracking);
            Assert.Equal(
                jets.m_Streams[level - 1],
                Assert.Single(gun.GetAllBelow<ParticleEmitter>(), it => it.Emitting).Node
            );
            Assert.Equal(jet.Node["Center"], gun.Get<TubeSoap>()!.m_Center);
        }

        play.LeaveAndComeBack();
        var machine = play.Find("ShipWasher").Get<TubeMachine>()!;
        // The last press left level 2, so the first two of the five lights must be on after the
        // return.
        Assert.Equal([true, true, false, false, false], machine.m_LevelIndicators.Select(light => light.IsActive));
    }
}
