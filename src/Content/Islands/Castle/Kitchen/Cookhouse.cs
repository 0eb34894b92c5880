/*
 * Furnishes the kitchen: Furnish places the simple piles and toys itself and passes the larger
 * pieces to one helper each. Two of them join objects that need each other. AddSoupPot returns the
 * pot's holder, which AddPotFire stores in the fire, and AddStove gives its two plates to the fire
 * beneath them. The fires come from the shared AddFire, which fills in only what every fire has,
 * so the extra fields are set on the object it returns.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The kitchen proper: the soup pot over its fire, the stove, the pans, the spices and the tap.</summary>
internal static class Cookhouse
{
    /// <summary>
    /// Colour of the liquid that the soup pot is endlessly filled with.
    /// </summary>
    private static Rgba Broth => Rgba.Hex("#ffd98a");

    public static void Furnish(Floor wing)
    {
        // The pot has to be built before AddPotFire runs, because the fire keeps a reference to
        // the pot's holder.
        AddPotFire(wing.Prop("PotFire"), AddSoupPot(wing.Fit("BigPot", at: "PotSpot")));
        AddStove(wing);
        AddHooks(wing);
        AddSpices(wing.Prop(Larder.Sheet["SpiceRack"], at: "SpiceSpot"));
        AddBasil(wing.Fit("Basil", at: "BasilSpot"));
        wing.Fit("LogPile", at: "LogSpot").Gives(Cookware.FireLog).Settles();
        wing.Heap(
            "VegetableSpot",
            Food.Broccoli,
            Food.Corn,
            Food.Carrot,
            Larder.Onion,
            Food.Tomato,
            Food.Potato,
            Food.Cauliflower,
            Food.Cucumber
        );
        wing.Tap(at: "TapSpot");
        wing.Bin(at: "BinSpot");
        wing.Put(Cookware.KitchenPail, at: "PailSpot");
        wing.Put(Household.Bowl, at: "BowlSpot").Holding(Food.Egg, "Spot2").Holding(Food.Sausage, "Spot3");
        wing.Put(People.Cook, at: "CookSpot");
    }

    private static BigPotSnapperHolder AddSoupPot(Prop pot)
    {
        // NeverRunsDry comes first, since the container whose m_MaxValue is set to 1 is then
        // fetched from the same pot.
        pot.NeverRunsDry(Broth).Get<LiquidContainer>().Parameters.m_MaxValue = 1;
        // One animator serves both the eye tracking and the holder below. The graph takes its idle
        // name from BigPotTracking and its Crazy parameter from BigPotSnapperHolder, so both must
        // be given this same object.
        var face = pot.Root.Follows(PotFaces.Graph());
        var left = pot["LeftEye"];
        var right = pot["RightEye"];
        // 110 and 250 add up to 360, so the eyes start as mirror images of each other.
        left.LocalAngles = new(0, 0, 110);
        right.LocalAngles = new(0, 0, 250);
        pot.Part("Dip").Holds(Cookware.Ladle);
        pot.Add(() =>
            new BigPotTracking
            {
                m_Animator = face,
                m_LeftEye = left,
                m_RightEye = right,
            }
        );
        // Steam and bubbles both start with a stream of 0, so none rise when the pot is first
        // built. The holder is kept in a local because the shell's collider and the caller need it
        // too.
        var inside = pot.AddHolder(
            () =>
                new BigPotSnapperHolder
                {
                    m_Children = [pot["Broth"]],
                    m_Animator = face,
                    m_Steam = pot["Vapour"].Then("Steam").Steam().Within(0.8, 0.1).Stream(0),
                    m_Bubbles = pot["Vapour"].Then("Bubbles").Bubbles().Within(0.8, 0.1).Sized((0.3, 0.5)).Stream(0),
                    m_VocalSounds =
                    [
                        CastleSounds.Floor2.SoupPotVocal1,
                        CastleSounds.Floor2.SoupPotVocal2,
                        CastleSounds.Floor2.SoupPotVocal3,
                    ],
                },
            new() { m_Effect = ParticleType.WaterSplashEffect },
            Spots.MakeRoom(pot, [pot["Spot"]], Spots.Room)
        );
        // A thing that holds liquid follows the finger. The shell is a part without any, so a swipe over it scrolls.
        pot.Part("Shell")
            .Touchable()
            .With(shell => shell.Add(() => new ChildCollider { m_Parent = [inside] }))
            .Add<StandardStaticByPassBehaviourModel>();
        return inside;
    }

    private static void AddPotFire(Prop grate, BigPotSnapperHolder pot)
    {
        var fire = grate.AddFire<BigPotFire>(size: 1.25f);
        fire.m_BigPot = pot;
        fire.m_WallGlow = grate["WallGlow"];
        // The glow runs from 0.65 opacity to full in 0.7 seconds and back again, so a full pulse
        // lasts 1.4 seconds.
        fire.m_WallGlow.Add(() =>
            new TweenMaterialColor
            {
                from = Rgba.White.WithAlpha(0.65f),
                to = Rgba.White,
                style = UITweener.Style.PingPong,
                duration = 0.7f,
            }
        );
    }

    private static void AddStove(Floor wing)
    {
        var stove = wing.Fit("Stove", at: "StoveSpot");
        // Logs land on the marker "Firebox" instead of AddFire's default "Spot".
        var fire = stove.AddFire<Virykle>(size: 0.72f, spot: "Firebox");
        // The order matters: the first plate becomes m_HotL and the second m_HotR.
        Kaitlente[] plates = [AddPlate("LeftPlate"), AddPlate("RightPlate")];
        fire.m_HotL = plates[0];
        fire.m_HotR = plates[1];
        stove.Body(PhysicsBodyType.Click).LetsScroll();
        wing.Put(Cookware.RedPot, stove["RightPlate/Spot"]).Held();

        Kaitlente AddPlate(string name)
        {
            // Each plate is given a new Material of its own, so one can glow without the other.
            var plate = stove.Part(name);
            // The plate's picture is its glow, which is invisible until the plate is hot.
            plate.Get<Drawable>().Material = new Material { Colour = Rgba.White.WithAlpha(0) };
            return plate.AddHolder(
                () => new Kaitlente { m_SnapTransformName = Cookware.HobMark },
                new() { m_SnapSound = DropSounds.Metal }
            );
        }
    }

    private static void AddHooks(Floor wing)
    {
        var hooks = wing.Fit("PanHooks", at: "HookSpot").Hooks(KeptuveSnapper.HookMark).SnapsWith(DropSounds.Keptuve);
        hooks.Jolts(PickSounds.Metal);
        Func<Toy>[] hanging = [Cookware.Funnel, Cookware.Ladle, Cookware.FryingPan];
        // Zip pairs hooks and toys in order and stops at the shorter list. A fourth hook would
        // stay empty, and a toy without a hook would not be placed.
        foreach (var (hook, toy) in hooks.All("Spot").Zip(hanging))
        {
            wing.Put(toy, hook).Held().HangingBy(KeptuveSnapper.HookMark);
        }
    }

    private static void AddSpices(Prop rack)
    {
        // The toy's name doubles as the name of its part in the rack's drawing, so a new spice
        // needs a part drawn under that very name.
        foreach (var spice in new[] { Larder.Paprika, Larder.Saffron, Larder.Parsley, Larder.Juniper })
        {
            rack.Part(Toys.NameOf(spice)).Gives(spice).Settles();
        }
        rack.Jolts(PickSounds.Wood);
    }

    /// <summary>The basil drinks any amount, so cups can be emptied into it.</summary>
    private static void AddBasil(Prop basil)
    {
        // The soil takes liquid from both small and big food containers; a container type left out
        // of m_CanTakeFrom is not listed as a source.
        basil.AddContainer<LiquidUnlimitedTakerContainer>(
            "Soil",
            new()
            {
                m_ContainerType = LiquidContainerType.FoodBigContainer,
                m_CanTakeFrom = [LiquidContainerType.FoodSmallContainer, LiquidContainerType.FoodBigContainer],
            }
        );
        // The animation is made once and handed to ShiverOnTouch, while the touch sound is set
        // separately on the basil.
        var rustle = basil.Root.CanPlay(new MotionClip("Rustle", 0.7f).Wobble("Leaves", 12));
        basil.SoundsOnTouch(PickSounds.Hay).Add(() => new ShiverOnTouch { Shiver = rustle });
    }
}
