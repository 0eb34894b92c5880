/*
 * Sets up the treasure hunt, whose steps are tied together by toy names. The key table gives the
 * sun and moon keys, each lock accepts one of them, and the star from the treasury fits the recess
 * behind the portrait. The doors component is the shared centre: AddDoors creates it, AddLock adds
 * each keyhole to its list, and AddWishes hands that list to the door's hint. Furnish therefore
 * calls them in that order.
 */
using Marrowvale.Content.Features;
using Marrowvale.Game.Islands.Castle;
using Marrowvale.Game.Islands.DwarfMountain;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>A treasure hunt: two keys open the treasury, and a star from there reveals the niche behind the cat's portrait.</summary>
internal static class Hideaways
{
    public const string LockLesson = "RoyalLocks";
    private const float Widest = 1.2f;
    /// <summary>
    /// Room for the two toys that Furnish puts on each shelf; a third toy would need this looked at
    /// again.
    /// </summary>
    private const float RoomForTwo = 3 * Spots.Room;

    public static ArtSheet Sheet => RoyalChambers.Sheet("Bedroom");

    public static void Furnish(Floor floor)
    {
        // This node is kept because both locks aim their hints at it.
        var keys = floor
            .Prop(Sheet["KeyTable"], at: "KeySpot")
            .Jolts(PickSounds.Wood)
            .Part("Keys")
            .Gives(ChamberToys.SunKey, ChamberToys.MoonKey);
        var treasury = floor.Prop(Sheet["Treasury"], at: "TreasurySpot");
        Stock(floor, treasury, "Shelves", Hats.Tiara, Trinkets.GoldMedal);
        treasury.Part("Stars").Gives(ChamberToys.StarJewel);
        treasury["Glitter"].Sparkles().Within(0.7).Stream(4);

        var doors = AddDoors(treasury);
        AddLock(treasury.Part("SunLock"), doors, ChamberToys.SunKey, turn: 90, keys);
        AddLock(treasury.Part("MoonLock"), doors, ChamberToys.MoonKey, turn: -90, keys);
        AddWishes(treasury.Part("Door"), doors);
        // The leaves shake in mirror image, -0.07 against 0.07, and return to 0, so the door ends
        // where it began. The shiver sits on the same Door part as the wishes, and one touch
        // reaches both.
        var rattle = treasury.Root.CanPlay(
            new MotionClip("Rattle", 0.6f)
                .MoveX("LeftLeaf", 0, -0.07, 0.05, -0.04, 0)
                .MoveX("RightLeaf", 0, 0.07, -0.05, 0.04, 0)
        );
        treasury["Door"].Add(() => new ShiverOnTouch { Shiver = rattle });

        var secret = floor.Prop(Sheet["Secret"], at: "SecretSpot");
        Stock(floor, secret, "Niche", Food.Cupcake, Food.Herring);
        AddRecess(secret);
    }

    /// <summary>
    /// Puts the toys into the first state, held by the shelf. Zip stops at the shorter side: with
    /// two toys and three spots the last spot stays empty, and with two toys and one spot the
    /// second toy is left out without an error.
    /// </summary>
    private static void Stock(Floor floor, Prop prop, string shelf, params Func<Toy>[] toys)
    {
        Spots.MakeRoom(prop, [prop[shelf]], RoomForTwo);
        foreach (var (toy, spot) in toys.Zip(prop.Part(shelf).HoldsAnything(Widest).All("Spot")))
        {
            floor.Island.FirstState.Add(Toys.NameOf(toy), spot, floor).Held();
        }
    }

    private static AnimatedDoors AddDoors(Prop treasury)
    {
        // Each leaf narrows to a tenth of its width, so a thin edge remains in view when the doors
        // are open.
        var open = new MotionClip("Open", 1).ScaleX("LeftLeaf", 1, 0.1).ScaleX("RightLeaf", 1, 0.1);
        var leaves = treasury.TwoWay(open);
        var hidden = treasury.Add(() => new HideCandidates { Transforms = [treasury["Inside"]] });
        return treasury.Add(() =>
            new AnimatedDoors
            {
                m_Animator = leaves,
                m_HiddenObjects = hidden,
                m_AudioLoopSound = CastleSounds.GateLoop,
                m_AudioOpenSound = CastleSounds.DoorsOpen,
                m_AudioCloseSound = CastleSounds.DoorsClose,
            }
        );
    }

    /// <summary>
    /// Builds a keyhole that takes the one key named in its data and registers it with the doors.
    /// The turn is signed: 90 for the sun and -90 for the moon, so the barrels rotate opposite
    /// ways.
    /// </summary>
    private static void AddLock(Thing plate, AnimatedDoors doors, Func<Toy> key, float turn, Node keys)
    {
        var data = new DataSnapperHolder
        {
            m_SnapNames = [Toys.NameOf(key)],
            m_SnapSound = CastleSounds.KeyLockSnap,
            m_Effect = ParticleType.MagicDust,
        };
        var keyhole = plate.AddHolder<AnimatedLoacker>(data: data);
        keyhole.m_Doors = doors;
        keyhole.m_SnapTransformName = "Bit";
        keyhole.m_LockAnimation = plate.TwoWay(
            new MotionClip("Turn", 0.6f).Turn("Barrel", 0, turn).Eased(Ease.OutBack)
        );
        // HintsOnTouch puts a StaticHint on the plate, and Get fetches it so that the keyhole can
        // hold it too.
        keyhole.m_Hint = plate
            .SoundsOnTouch(PickSounds.Metal)
            .HintsOnTouch(LockLesson, HandGesture.Tap, "Barrel")
            .Get<StaticHint>();
        // Destination and centre both become the key table's node, which aims the hint at the
        // place the keys come from and not at the lock.
        keyhole.m_Hint.m_Destination = keyhole.m_Hint.m_Center = keys;
        plate.Stirs(new MotionClip("Bounce", 0.5f).Scale("", 1, 1.25, 0.92, 1));
        // Without this the doors, and the wishes that read the same list, would not know of the
        // lock.
        doors.m_SnapperHolders.Add(keyhole);
    }

    /// <summary>The shut door shows the two keys that it wishes for, each floating to its lock.</summary>
    private static void AddWishes(Thing door, AnimatedDoors doors)
    {
        var wish = new MotionClip("Wish", 2);
        foreach (var (bubble, side) in ((string, double)[])[("SunWish", -1), ("MoonWish", 1)])
        {
            // The bubble pops up past full size to 1.15, settles at 1 and shrinks away. It waits
            // in the middle until 0.45 and then travels: SunWish, with side -1, ends at x -0.76
            // and MoonWish at 0.76, both at y -0.5.
            wish.Show(bubble, to: 0.98)
                .Scale(bubble, 0, (0.15, 1.15), (0.25, 1), (0.8, 1), 0)
                .MoveX(bubble, 0, (0.45, 0), (0.85, 0.76 * side), 0.76 * side)
                .MoveY(bubble, 0, (0.45, 0.15), (0.85, -0.5), -0.5)
                .MoveZ(bubble, -1);
        }

        var player = door.Root.CanPlay(wish);
        // The door's click bodies are made here and also given to the doors component, so it holds
        // the bodies through which the wishes are touched.
        doors.m_OwnPhysicBodiesEnabledOnClose = [.. door.AddBodies(PhysicsBodyType.Click)];
        door.SoundsOnTouch(PickSounds.Wood)
            .Add(() => new DoorHintMiegamojo { m_Animator = player, m_SnaperHolders = doors.m_SnapperHolders });
    }

    private static void AddRecess(Prop secret)
    {
        var portrait = secret.Part("Portrait").SoundsOnTouch(PickSounds.Wood).Blocks();
        // The portrait wobbles while the recess swells twice, which draws the eye to the place
        // where the star belongs.
        var rattle = secret.Root.CanPlay(
            new MotionClip("Rattle", 0.7f).Wobble("Portrait", 5).Scale("Recess", 1, 1.2, 1, 1.2, 1)
        );
        portrait.Add(() => new ShiverOnTouch { Shiver = rattle });

        var data = new DataSnapperHolder
        {
            m_SnapNames = [Toys.NameOf(ChamberToys.StarJewel)],
            m_SnapSound = CastleSounds.MagicDust,
            m_Effect = ParticleType.MagicDust,
        };
        var recess = secret.Part("Recess");
        // The holder sits on the recess but is given the portrait as the thing to hide. The star
        // is its one accepted toy, and Heart is the node named for the snap.
        recess.AddHolder(() => new SecretRecessSH { m_HideTransform = portrait, m_SnapTransformName = "Heart" }, data);
        recess.Jolts(PickSounds.Stone);
    }
}
