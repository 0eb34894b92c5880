/*
 * Furnishes one landing of an island as a chain of four floors. AddTo makes the village, and each
 * later floor continues from the one before it, so those calls have to stay in order. The private
 * methods furnish single props or floors, while the larger winter props and the snowman station
 * come from WinterFittings and SnowmanStation. Props and places are found by name, so a string
 * here has to match one in the floor's art. Nothing is kept in this class between calls.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.Harbour;
using static Marrowvale.Content.Building.EverydayWords;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>The top floor: a snowy village, the reindeer's stable, the workshop with its tree, and the yard where snowmen are built.</summary>
internal static class SantasWorkshop
{
    /// <summary>
    /// Multiplied by the width of a strip, so one emitter streams 0.3 * 6 = 1.8 flakes, and another
    /// strip width would leave the snow equally dense.
    /// </summary>
    private const double FlakesPerUnit = 0.3;
    /// <summary>
    /// Both the distance between two emitters and the width each is meant to cover.
    /// </summary>
    private const float SnowStrip = 6;

    public static void AddTo(Island island)
    {
        var village = island.AddLanding("SnowVillage", Soundscape.WinterWorkshop);
        village.Prop("Snowballs").Gives(WinterToys.Snowball).Settles();
        village.Prop("StreetLamp").LightsUp(startsOn: true);
        AddPostbox(village.Prop("Postbox"));
        village.Put(WinterToys.Sledge, at: "SledgeSpot");
        village.Put(Seats.Bench, at: "BenchSpot").Holding(People.Granny, "Right/Spot");
        village.Put(People.Dwarf, at: "ElfSpot").WithHat(WinterToys.ElfHat);

        var stable = village.Continue("Stable");
        FurnishStable(stable);
        // One run of snow goes from the village's left edge to the stable's right edge, with its
        // emitters all hung on the village. The stable has to exist by now, since its area gives
        // the end.
        LetItSnow(village, village.Area.Left, stable.Area.Right);

        var workshop = stable.Continue("Workshop");
        FurnishHall(workshop);
        workshop.LayOutPresents();
        WinterFittings.AddToHall(workshop);
        workshop.Put(People.Elf, at: "ElfSpot").WithHat(WinterToys.ElfHat);
        AddToyMachine(workshop.Prop("ToyMachine"));

        var yard = workshop.Continue("Winter/SnowYard");
        WinterFittings.AddToYard(yard);
        SnowmanStation.AddTo(yard);
        LetItSnow(yard, yard.Area.Left, yard.Area.Right);
    }

    /// <summary>The postbox hands out letters, and posts a letter that is dropped on it.</summary>
    private static void AddPostbox(Prop postbox)
    {
        postbox.Gives(WinterToys.Letter);
        // The accepted name is taken from the method WinterToys.Letter, whose name also picks the
        // letter's art, so renaming the method changes both together.
        postbox.AddHolder<SnapperHolderDestroy>(
            data: new() { m_SnapNames = [nameof(WinterToys.Letter)], m_SnapSound = DropSounds.Book }
        );
        postbox.Stirs(new MotionClip("Nod", 0.9f).Wobble("", 4));
    }

    /// <summary>Toys come out of the machine's hatch. A swipe on its wide shell still scrolls the floor.</summary>
    private static void AddToyMachine(Prop machine)
    {
        machine
            .Gives(Nursery.Teddy, Nursery.Robot, WinterToys.Nutcracker, Nursery.Ball, Nursery.ToyTrain)
            .Stirs(Bulge());
        // The lookup takes for granted that the root already has a ShiverOnTouch, so this chain
        // stays after the one that makes the machine stir.
        machine
            .Part("Shell")
            .Touchable()
            .With(shell => shell.Add(() => new ChildCollider { m_Parent = [machine.Root.Get<ShiverOnTouch>()!] }))
            .Add<StandardStaticByPassBehaviourModel>();
    }

    private static void FurnishStable(Floor stable)
    {
        stable.Haystack("HaySpot");
        stable.Prop("Carrots").Gives(Food.Carrot).Settles();
        stable.Prop("StableBell").Answers(new MotionClip("Ring", 1.2f).Wobble("Body", 28), RovidavSounds.BellRing);

        var sleigh = stable.Prop("Sleigh");
        // Whoever sits on the bench is in front of the sack.
        Spots.MakeRoom(sleigh, [sleigh["Bench"]], WinterFittings.SackRoom);
        // The sack gets eight spots 0.03 apart, which together make the 0.24 of SackRoom that the
        // bench was given.
        WinterFittings.TakePresents(sleigh.Part("Sack"));
        var driver = sleigh["Driver"];
        var passenger = sleigh["Passenger"];
        // Room is made for the driver before the depth is copied, so that a shift of the driver's
        // seat reaches the passenger's too.
        Spots.MakeRoom(sleigh, [driver], SeatWords.Room);
        // With both seats at one depth, people take the nearer one first, and reach each from all over the sleigh.
        passenger.LocalPosition = passenger.LocalPosition.WithZ(driver.LocalPosition.Z);
        sleigh.Part("Driver").Seats(CharacterAnimations.Chair);
        sleigh.Part("Passenger").Seats(CharacterAnimations.Chair);
        sleigh.Jolts(ForestSounds.Brom_XMas_Start).LetsScroll();
    }

    private static void FurnishHall(Floor hall)
    {
        var tree = hall.Prop("Tree");
        Spots.MakeRoom(tree, [tree["Trimmings"]], Spots.Room);
        // The accepted names come from WinterToys.Trimmings, so a toy added to that array can be
        // hung here without a change to this method.
        tree.AddHolder<XMasTreeSnapperHolder>(
            data: new() { m_SnapNames = [.. WinterToys.Trimmings.Select(Toys.NameOf)] },
            spots: [.. tree["Trimmings"].Children]
        );
        tree.LightsUp(startsOn: true).LetsScroll();
        // The baubles come after the holder, because the spots they are put on are the children of
        // Trimmings that it was given.
        hall.Put(WinterToys.BlueBauble, at: "Tree/Trimmings/Spot2").Held();
        hall.Put(WinterToys.RedBauble, at: "Tree/Trimmings/Spot6").Held();
        hall.Put(WinterToys.PinkBauble, at: "Tree/Trimmings/Spot4").Held();

        hall.Prop("Armchair")
            .Seats(CharacterAnimations.Chair, () => new SnapperHolderAnimation { m_AcceptGinats = false })
            .Jolts(PickSounds.Clothes);
        // The armchair is furnished first, as Santa is put on a spot inside it.
        hall.Put(People.Santa, at: "Armchair/Spot").Held();
        // The right drawer runs one value behind the left: the left is stretched to 1.22 at the
        // second value and the right at the third. Each drops by 0.1 at the same moment as it
        // stretches.
        hall.Prop("Workbench")
            .Answers(
                new MotionClip("Rattle", 0.8f)
                    .Scale("LeftDrawer", 1, 1.22, 0.96, 1.08, 1)
                    .Scale("RightDrawer", 1, 1, 1.22, 0.96, 1)
                    .MoveY("LeftDrawer", 0, -0.1, 0, -0.04, 0)
                    .MoveY("RightDrawer", 0, 0, -0.1, 0, 0),
                PickSounds.Tool
            )
            .LetsScroll();
        // The outer pots hop first, by 0.22 and 0.18 at the second value, and the middle one
        // reaches its 0.22 at the third.
        hall.Prop("PaintBench")
            .Answers(
                new MotionClip("Clink", 0.8f)
                    .MoveY("Pot1", 0, 0.22, 0, 0.06, 0)
                    .MoveY("Pot2", 0, 0.06, 0.22, 0, 0)
                    .MoveY("Pot3", 0, 0.18, 0, 0.14, 0),
                PickSounds.Clay
            );
    }

    /// <summary>
    /// Sets one emitter in the middle of each strip along the top of the floor's area. From 0 to 20
    /// they stand at 3, 9 and 15, for strips that reach from 0 to 18. A stretch no wider than one
    /// strip gets none.
    /// </summary>
    private static void LetItSnow(Floor floor, float from, float to)
    {
        for (var x = from + SnowStrip / 2; x < to - SnowStrip / 2; x += SnowStrip)
        {
            floor
                .Whole.MarkAt("Snow", new(x, floor.Area.Top, Depths.Foreground))
                .Emits(Bits.Dot)
                .Stream(FlakesPerUnit * SnowStrip)
                .Within(SnowStrip / 2, 0)
                .Towards(-90, (0.8, 1.2), 12)
                .Living((6, 9))
                .Sized((0.08, 0.2))
                .Swaying(0.2)
                .Solid()
                .Coloured(Rgba.White)
                .Full();
        }
    }
}
