/*
 * Builds the shop's toy wheel: AddTo stocks the spots, gives each shelf a holder and ties the
 * turning of the wheel to two buttons. One scrubbed clip moves the wheel and its shelves, and both
 * buttons share it. AddGlass makes the shop manager for the sliding panes, and AddPayBox passes
 * that manager to the coin holder, so the glass has to come first. AskForDiamond puts the same
 * hint on the glass and on the box.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.DragonPlayground;
using static Marrowvale.Game.Props.Diamond;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The shop itself: six shelves on a wheel, of which the upper three show behind the glass.</summary>
internal static class ToyWheel
{
    private const float TurnSpeed = 16;

    /// <summary>The toys, two to a shelf, counter-clockwise from the top.</summary>
    private static Func<Toy>[] Stock =>
        [
            ShopToys.ButterflyBlaster,
            ShopToys.PlushDragon,
            ShopToys.MagicHand,
            Nursery.Robot,
            Nursery.Teddy,
            ShopToys.ToyRocket,
            Nursery.Pony,
            Nursery.Drum,
            Nursery.ToyBoat,
            Nursery.Bunny,
            Nursery.StackingRings,
            ShopToys.StarBlaster,
        ];

    public static void AddTo(Floor wing)
    {
        var machine = wing.Prop("ToyWheel").Blocks("Hidden");
        // The order of this array decides which toy lands where, because the stock is dealt out by
        // index below. It follows the order of the nodes in the wheel's subtree.
        var spots = Spots.MakeRoom(
            machine,
            machine["Wheel"].Subtree().Where(node => node.Name.StartsWith("Spot", StringComparison.Ordinal)).ToArray(),
            Spots.Room
        );
        // Zip stops at the shorter list, so the twelve toys need twelve spots: a thirteenth toy
        // would stay out of the shop unless the prop gained a spot.
        foreach (var (toy, spot) in Stock.Zip(spots))
        {
            wing.Put(toy, at: spot).Held();
        }

        // The wheel and the shelves get their spins in one clip, so a single position of that clip
        // settles the pose of them all.
        var turning = new MotionClip("Turn", 1).Spin("Wheel", -1);
        var shelves = machine.All("Shelf");
        foreach (var shelf in shelves)
        {
            turning.Spin(shelf.Name);
            // A spot goes to the holder of its direct parent, so one nested deeper inside a shelf
            // would belong to no holder.
            machine
                .Part(shelf.Name)
                .AddHolder(
                    () => new LoopingShelfSnapperHolder { m_SnapTransformName = BottomSnapperHolder.BottomMark },
                    spots: [.. spots.Where(spot => spot.Parent == shelf)]
                );
        }

        var wheel = machine.Scrubbed(turning);
        var left = AddButton("LeftButton", -1);
        var right = AddButton("RightButton", 1);
        // Each button refers to the other, so both have to exist before they can be linked.
        left.m_OtherButton = right;
        right.m_OtherButton = left;
        AddPayBox(machine.Part("PayBox"), AddGlass(machine));
        machine
            .Touchable("Front")
            .Touchable("Back")
            .Answers(new MotionClip("Knock", 0.8f).Squash("", 1, 0.95, 1.03, 0.985, 1), PickSounds.Metal);
        // The glass borrows the shiver of the machine's own ShiverOnTouch, which must be on the
        // machine by then.
        machine["Glass"].Add(() => new ShiverOnTouch { Shiver = machine.Get<ShiverOnTouch>().Shiver });

        LoopingShelfButton AddButton(string name, int direction)
        {
            var button = machine.Part(name).Touchable();
            return button.Add(() =>
                new LoopingShelfButton
                {
                    m_IdleTransform = button["Idle"],
                    m_PressedTransform = button["Pressed"],
                    m_SnapperHoldersRoot = machine["Wheel"],
                    m_Animation = wheel,
                    m_ShelfCount = shelves.Length,
                    m_Direction = direction,
                    m_Speed = TurnSpeed,
                }
            );
        }
    }

    private static DShopManager AddGlass(Prop machine)
    {
        var glass = machine.Part("Glass");
        var body = glass.AddBodies(PhysicsBodyType.Click)[0];
        AskForDiamond(glass.SoundsOnTouch(PickSounds.Glass), machine.Part("PayBox"));
        // Both panes keep their full width until 0.4 and then shrink to nothing.
        var sliding = glass.TwoWay(
            new MotionClip("Slide", 1.1f).ScaleX("LeftPane", 1, (0.4, 1), 0).ScaleX("RightPane", 1, (0.4, 1), 0)
        );
        return machine.Add(() =>
            new DShopManager
            {
                m_GlassAnim = sliding,
                m_GlassClick = body,
                m_SnapperHoldersRoot = machine["Wheel"],
            }
        );
    }

    private static void AddPayBox(Thing box, DShopManager shop)
    {
        box.AddHolder(() => new DShopPayBox { m_ShopManager = shop });
        box.SnapsWith(RovidavSounds.CoinInsert, ParticleType.MagicDust).Guides();
        box.Answers(new MotionClip("Rattle", 0.8f).Wobble("Box", 5), PickSounds.Treasure);
        AskForDiamond(box, box);
    }

    /// <summary>
    /// The bubble is centred on the box whichever thing is touched, so touching the glass also
    /// points to where the diamond goes.
    /// </summary>
    private static void AskForDiamond(Thing touched, Thing box)
    {
        var hint = touched.Add<StaticHint>();
        hint.m_HintKey = DShopManager.HintKey;
        hint.m_ActionDownCatch = true;
        hint.m_HintTemplate = HintWords.AddBubble(Diamonds.Picture(1, DiamondColors.Blue), box.Art);
        hint.m_Destination = hint.m_Center = box;
    }
}
