/*
 * Furnishes the witch's hall. Furnish places each prop and passes the larger ones to a method of
 * their own, which adds the answers, sounds and components. The cubby and the cupboard share a
 * pattern: Stock fills the shelves first and returns the HideCandidates, which are then given to
 * the doors.
 */
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The witch's hall: the fireside with its cat, a cubbyhole, a cupboard, the diamond lamp and Aunt Toad.</summary>
internal static class CottageHall
{
    public static void Furnish(Floor room)
    {
        AddHearth(room.Prop("Hearth"));
        room.Prop("LogBasket").Gives(Cookware.FireLog);
        AddPortrait(room.Prop("ToadPortrait"));
        AddCubby(room, room.Prop("Cubby"));
        AddCupboard(room, room.Prop("Cupboard"));
        room.Hook("UmbrellaHook", CottageToys.BatUmbrella);
        var armchair = room.Prop("Armchair").Seats(CharacterAnimations.Chair).Jolts(PickSounds.Clothes);
        // The wizard is put on the armchair's own spot, not on a spot of the room, so the chair
        // has to be placed before him.
        room.Put(CottageFolk.OldWizard, armchair["Spot"]).Held().WithHat(Hats.WizardsHat);
        room.Put(CottageToys.DiamondLamp, at: "LampSpot")
            .Holding(nameof(Diamonds.CutDiamond), "Spot", gem => gem.Cut(1, Diamond.DiamondColors.Yellow));
        AddGemBowl(room.Prop("GemBowl"));
    }

    private static void AddGemBowl(Prop bowl)
    {
        bowl.Touchable().Add(() => new GemBowl { m_PossibleObjectsToCreate = [Toys.Template(Diamonds.CutDiamond)] });
        bowl.Jolts(PickSounds.Diamond);
    }

    private static void AddHearth(Prop hearth)
    {
        // Three streams start from the fire. Flames and Sparks are switched off here and handed to
        // Fireplace, while Stirred goes to EmitsWhileHeld and answers a finger.
        var fire = hearth["Fire"];
        hearth["Glow"].Flickers();
        Liveliness.SetMoving(hearth["Embers"], hearth.Art["Embers"]);
        hearth
            .Body(PhysicsBodyType.StaticInteraction)
            .Add(() =>
                new Fireplace
                {
                    m_MainFire = fire.Then("Flames").Flames().Stream(30).Within(0.55, 0.3).Upwards((1, 1.9), 16).Off(),
                    m_Sparks = fire.Then("Sparks").Sparks().Stream(7).Upwards((2.2, 3.6), 50).Off(),
                }
            );
        hearth
            .Answers(new MotionClip("Flare", 0.5f).Squash("Grate", 1, 0.95, 1.03, 1), CastleSounds.FireSnapAdditive)
            .EmitsWhileHeld(fire.Then("Stirred").Sparks().Stream(110).Upwards((2.2, 3.6), 50));
    }

    private static void AddPortrait(Prop portrait)
    {
        var face = portrait.Part("Face");
        // Neutral rests the jaw at 0.6, and Wow starts from that same 0.6, so the jaw doesn't jump
        // when the face changes; alter both together. Wow holds its last frame, while Laugh loops
        // and starts and ends its jaw at 1.2 to repeat without a jerk.
        MotionClip[] faces =
        [
            new MotionClip("Neutral").ScaleY("Jaw", 0.6),
            new MotionClip("Wow", 0.2f)
                .Ending(ClipEnd.Hold)
                .ScaleY("Jaw", 0.6, 2.2)
                .ScaleX("Jaw", 1, 0.55)
                .Scale("LeftEye", 1, 1.35)
                .Scale("RightEye", 1, 1.35),
            new MotionClip("Laugh", 0.25f)
                .Looping()
                .ScaleY("Jaw", 1.2, 2, 1.2)
                .ScaleY("LeftEye", 0.45)
                .ScaleY("RightEye", 0.45),
        ];
        portrait
            .Answers(new MotionClip("Swing", 1.2f).Wobble("Body", 7), ForestSounds.Floor2.FatSelect)
            .Add(() =>
                new EmotionsOnActions
                {
                    m_Emotions = face.Add(() => new CharacterEmotions { m_Animation = face.Root.Plays(faces) }),
                    m_DownExpression = ExpressionType.Wow,
                    m_UpExpression = ExpressionType.Laugh,
                    m_UpDelay = 0.25f,
                }
            );
    }

    private static void AddCubby(Floor room, Prop cubby)
    {
        // The shelves are filled before the door is made, because DoorsWithAnimation needs the
        // candidates it is to hide.
        var hidden = Stock(room, cubby, Trinkets.PartyMask, Food.Cupcake, Food.Cheese, Food.Herring);
        var door = cubby.Part("Door");
        // The leaf's width runs from 1 through 0 to -0.22, so the open leaf is a narrow mirror
        // image on the other side of its hinge.
        var swing = door.TwoWay(new MotionClip("Open", 0.6f).ScaleX("Leaf", 1, -0.22));
        // The closed and the open door have separate click bodies. Each is the first of its array,
        // so the drawing needs at least one shape called "Shut" and one called "Ajar", or the
        // index throws.
        door.Add(() =>
            new DoorsWithAnimation
            {
                m_ColliderClosed = door.AddBodies(PhysicsBodyType.Click, "Shut")[0],
                m_ColliderOpened = door.AddBodies(PhysicsBodyType.Click, "Ajar")[0],
                m_OpenSound = CastleSounds.DoorsOpen,
                m_CloseSound = CastleSounds.DoorsClose,
                m_Animation = swing,
                m_HiddenObjects = hidden,
                m_SoundDelay = 0.05f,
            }
        );
    }

    private static void AddCupboard(Floor room, Prop cupboard)
    {
        var hidden = Stock(room, cupboard, Vessels.MintFlask, Food.Cookie, Vessels.Goblet);
        // Both doors share this one component, and the candidates are given to it and not to
        // either door.
        var pair = cupboard.Add(() => new SimpleDoubleDoors { m_Candidates = hidden });
        cupboard.Part("LeftDoor").AddDoor(pair, right: false);
        cupboard.Part("RightDoor").AddDoor(pair, right: true);
    }

    /// <summary>Fills the shelves of a part "Inside", which a door is to hide.</summary>
    private static HideCandidates Stock(Floor room, Prop furniture, params Func<Toy>[] toys)
    {
        var inside = furniture.Part("Inside").HoldsAnything(widest: 1.3f);
        // Zip stops at the shorter list, so toys beyond the number of spots are silently left out:
        // the cubby's four toys need four parts called "Spot" under "Inside".
        foreach (var (toy, spot) in toys.Zip(inside.All("Spot")))
        {
            room.Put(toy, spot).Held();
        }
        // The candidates name the root of "Inside", not the toys just put there.
        return furniture.Add(() => new HideCandidates { Transforms = [inside.Root] });
    }
}
