/*
 * Fills the dressing room with two turning racks, a heap of laundry and a hook for the hair dryer.
 * Furnish gives each prop to its own method, which first adds the holders and then puts clothes or
 * hats on them. The clothes rack gets its motion from CottageWing.AddCarousel, whereas the hat
 * rack is a single long clip that is wound to and fro. The arrows of the hat rack are HatArrow
 * buttons that share this wound clip, and their numbers must agree with the number of hats and
 * turns.
 */
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The dressing room: a carousel of costumes, a wheel of hats, the laundry heap and the hair dryer.</summary>
internal static class DressingRoom
{
    /// <summary>
    /// The hangers swing this far to either side. AddCarousel squeezes the depth separately, to
    /// 0.35.
    /// </summary>
    private const float RackRadius = 1.45f;
    /// <summary>
    /// The heap's first four markers are its roots, so the drawing must list the bottom row first
    /// and have at least four; with fewer, taking the range would throw.
    /// </summary>
    private const int BottomRow = 4;

    /// <summary>So many that no child comes to the end of the hat wheel.</summary>
    private const int WheelTurns = 1000;

    /// <summary>
    /// The number of costumes sets the number of hangers. Four of them stand 90 degrees apart.
    /// </summary>
    private static readonly Outfit[] Costumes =
    [
        Outfit.PumpkinSuit,
        Outfit.GhostSheet,
        Outfit.JestersMotley,
        Outfit.WitchsDress,
    ];

    public static void Furnish(Floor room)
    {
        AddClothesRack(room, room.Prop("ClothesRack"));
        AddHatRack(room, room.Prop("HatRack"));
        AddHeap(room, room.Prop("LaundryHeap"));
        room.Hook("DryerHook", CottageToys.HairDryer);
    }

    private static void AddClothesRack(Floor room, Prop rack)
    {
        foreach (var shape in (string[])["Canopy/Touch", "Pole/Touch"])
        {
            Bodies.Shaped(rack[shape], rack.Art[shape], PhysicsBodyType.Click, rack);
        }
        // One and the same hanger drawing is repeated for every costume. The carousel returns the
        // hangers in that order, so Zip below pairs them one to one.
        var drawings = Array.ConvertAll(Costumes, _ => CottageWing.Sheet("DressingRoom")["hanger"]);
        var (spinner, hangers) = rack.AddCarousel<ClothesHangRotator>(drawings, RackRadius);
        spinner.m_Sound = ForestSounds.Floor2.ClothesHang;
        spinner.m_Center = rack.Root;
        spinner.m_Transforms = Array.ConvertAll(hangers, hanger => hanger.Root);
        foreach (var (hanger, costume) in hangers.Zip(Costumes))
        {
            hanger.HangsOutfits("Reach").Add<ClothesHangHookAngle>();
            room.Hang(costume, hanger["Spot"]);
        }
        rack.Answers(new MotionClip("Flap", 0.6f).Wobble("Canopy", 3).Wobble("Pole", 3), PickSounds.Clothes);
    }

    private static void AddHatRack(Floor room, Prop rack)
    {
        // The first hat goes on "Peg1" and so on, so another hat needs another peg in the drawing.
        Func<Toy>[] hats = [Hats.TopHat, Hats.PumpkinCap, Hats.Tiara, Hats.BunnyEars, Hats.FlowerCrown, Hats.StrawHat];

        // Halfway through, the wheel stands as it is drawn. The pegs turn against it, and so stay upright.
        const int HalfTurns = 180 * WheelTurns;
        var turn = new MotionClip("Turn", 1).Turn("Wheel", HalfTurns, -HalfTurns).Eased(Ease.Linear);
        // Every peg adds its own track to the same clip, so the loop has to finish before Scrubbed
        // takes the clip. Linear easing on all tracks keeps a peg's turn equal and opposite to the
        // wheel's at every moment.
        foreach (var (i, hat) in hats.Index())
        {
            var peg = rack.Part($"Peg{i + 1}");
            turn.Turn(peg.Root.Name, -HalfTurns, HalfTurns).Eased(Ease.Linear);
            peg.AddHolder(() =>
                new HatPeg { m_Treshhold = rack["Threshold"], m_SnapTransformName = WearWords.HatMark }
            );
            room.Put(hat, peg["Spot"]).Held();
        }

        var wheel = rack.Scrubbed(turn);
        // The middle leaves 500 turns, or 3000 pegs, in either direction.
        wheel.m_F = 0.5f;
        wheel.m_LengthMul = 1;
        AddButton(rack.Part("LeftArrow"), -1);
        AddButton(rack.Part("RightArrow"), 1);
        rack.Answers(new MotionClip("Knock", 0.6f).MoveY("Front", 0, 0.16, 0, 0.05, 0), PickSounds.Wood);

        // The clip's position runs from 0 to 1 over all turns, so speed is divided by WheelTurns
        // and pegs are multiplied by it. Six hats make 6000 pegs: at 0.5 the rack stands at peg
        // 3000, and a tap on the right arrow aims for 3001.
        void AddButton(Thing arrow, float direction) =>
            arrow
                .Touchable()
                .Add(() =>
                    new HatArrow
                    {
                        m_Animation = wheel,
                        m_SnapperHoldersRoot = rack["Wheel"],
                        m_Direction = direction,
                        m_Speed = 0.16f / WheelTurns,
                        m_PegCount = hats.Length * WheelTurns,
                        m_IdleTransform = arrow["Idle"],
                        m_PressedTransform = arrow["Pressed"],
                    }
                );
    }

    private static void AddHeap(Floor room, Prop heap)
    {
        var spots = heap.All("Spot");
        heap.AddHolder(
            () => new HeapSnapperHolder { m_RootTransforms = [.. spots[..BottomRow]], m_AcceptableWidth = 1.3f },
            new() { m_SnapSound = DropSounds.Clothes },
            spots
        );
        Outfit[] laundry =
        [
            Outfit.SkeletonSuit,
            Outfit.SailorsSuit,
            Outfit.PlayClothes,
            Outfit.CooksApron,
            Outfit.RoyalRobe,
        ];
        // Zip goes by marker order, so the first four outfits lie in the bottom row and the fifth
        // above them. An outfit without a marker would be left out.
        foreach (var (outfit, spot) in laundry.Zip(spots))
        {
            room.Hang(outfit, spot);
        }
        heap.Jolts(PickSounds.Clothes);
    }
}
