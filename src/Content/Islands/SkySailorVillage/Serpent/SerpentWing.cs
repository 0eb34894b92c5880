/*
 * Furnishes a cove with a dragon, a swing, a cage, fires, a boat and some people. Furnish has the
 * dragon built around the swing's seat and gets back its logic object, which still lacks its
 * surroundings. The methods that follow each fill in some of its fields: ground and water, quake,
 * fires, cage and boat. That logic object is the state they share. People and hats come last,
 * since one of them sits in the boat.
 */
using Marrowvale.Game.Islands.DwarfMountain;
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>The snake dragon's cove: its rock with cage, apple tree and lair, and the boat that it likes to bump.</summary>
internal static class SerpentWing
{
    public static ArtSheet Drawing => VillageIsland.Sheet("Serpent/Serpent");

    public static void Furnish(Floor wing)
    {
        wing["Palm"].Plays(new MotionClip("Sway", 5).Looping().Sway("", 3));
        wing["Ripples"].Plays(new MotionClip("Lap", 4).Looping().MoveX("", 0, 0.14, 0, -0.14, 0));
        wing.Prop("LairLantern").LightsUp(startsOn: true);
        wing.Prop("SmallTree").Grows("Fruit", Food.Apple).DropsOnTouch().Shakes(PickSounds.Hay, part: "Crown", by: 4);

        // The builder's constructor places the dragon, then AddSwing makes the seat, and then
        // Build wires the two together. The logic must reach the Mark and Add calls below before
        // the wing is complete.
        var logic = new SnakeDragonBuilder(wing, at: "DragonSpot").Build(AddSwing(wing));
        MarkGrounds(wing, logic);
        AddQuake(wing, logic);
        AddFires(wing, logic);
        AddCage(wing, logic);
        AddBoat(wing, logic);

        wing.Put(People.Netmender, at: "NetmenderSpot").WithHat(Hats.VikingsHelmet);
        wing.Put(People.Lookout, at: "LookoutSpot").WithHat(Hats.SailorsCap);
        wing.Put(People.Deckhand, at: "DeckhandSpot");
        // The stern belongs to the boat, so this has to come after AddBoat.
        wing.Put(People.Oarsman, at: wing["Stern/Spot"]).Held();
        wing.Put(Hats.KingsCrown, at: "HoardSpot1");
        wing.Put(Hats.PiratesHat, at: "HoardSpot2");
    }

    /// <summary>
    /// Returns the seat's holder, which the dragon's behaviour and logic both keep as their tree
    /// holder. The looping clip turns the ropes, while the answer to a touch squashes them.
    /// </summary>
    private static SnapperHolder AddSwing(Floor wing)
    {
        var swing = wing.Prop("TreeSwing");
        swing.Root.Plays(new MotionClip("Sway", 3).Looping().Sway("Ropes", 4));
        var seat = swing.AddSeat<SnapperHolderAnimation>(Poses.Swing);
        Answers(swing, swing["Ropes"], new MotionClip("Bounce", 0.7f).Squash("", 1, 1.07, 0.97, 1), PickSounds.Wood);
        return seat;
    }

    /// <summary>Tells the dragon which ground, shelf and water are its own.</summary>
    private static void MarkGrounds(Floor wing, SnakeDragonLogic logic)
    {
        // This node hangs under the one that AddQuake hands over for shaking, and the isle's
        // redirect points to it, so things redirected here move with the quake. It needs its own
        // hub and marker because it is made in code.
        var isle = new Node("Things", wing["Shaking"]);
        isle.Add(() => new PositionHub { m_Key = wing.Whole.Name });
        isle.Add<SnakeDragonMarker>();
        wing["Isle"].GetBelow<GravityParentRedirect>()!.m_RedirectTransform = isle;
        wing["Lair"]["Things"].Add<SnakeDragonLairGroundMarker>();

        var shallows = wing["Shallows"];
        // The hub is read from the node to which the cove already redirects. A cove without a
        // redirect fails here at once, but a missing hub would merely leave null in the field.
        logic.m_WaterHub = wing["Cove"].GetBelow<GravityParentRedirect>()!.m_RedirectTransform.Get<PositionHub>()!;
        logic.m_WaterCapsule = (PhysicsCapsule)
            Bodies.Shaped(shallows, wing.Art["Shallows"], PhysicsBodyType.Others, shallows);
    }

    private static void AddQuake(Floor wing, SnakeDragonLogic logic)
    {
        logic.m_QuakeTransforms = [wing["Shaking"]];
        logic.m_QuakeParticles = wing["Dust"]
            .Steam()
            .Stream(30)
            .Within(4.5, 0.12)
            .Living((0.6, 1))
            .Sized((1, 1.6))
            .Coloured(Hues.Dust)
            .Off();
    }

    private static void AddFires(Floor wing, SnakeDragonLogic logic)
    {
        // Each blaze gets small flames first, then the first one is made larger by the next line,
        // which replaces its spread. The wing must have at least one Blaze, or the index fails.
        logic.m_FireParticles = Array.ConvertAll(wing.All("Blaze"), blaze => blaze.Flames().Within(0.12, 0.3).Off());
        logic.m_FireParticles[0].Stream(30).Within(0.25, 0.15).Sized((0.5, 0.8)).Upwards((0.7, 1.1), 14);
    }

    private static void AddCage(Floor wing, SnakeDragonLogic logic)
    {
        var cage = wing["Cage"];
        logic.m_PrisonHubTransform = cage["Things"];
        // The logic and the touch answer share this one animation, so the cage rattles alike for a
        // tap and for the dragon.
        logic.m_PrisonAnimation = cage.CanPlay(new MotionClip("Rattle", 1.3f).Wobble("Back", 7).Wobble("Bars", 9));
        cage.AnswersAt(new(0, 1.3f), logic.m_PrisonAnimation, VikingSounds.ChainsRattle);
        // The corners are measured from the cage's node and enclose a field 3.4 wide and 3.5 high,
        // which takes clicks for the cage.
        Vec2[] bars = [new(-1.7f, -0.5f), new(1.7f, -0.5f), new(1.7f, 3), new(-1.7f, 3)];
        Bodies.Polygon(cage, bars, PhysicsBodyType.Click, cage);
        logic.m_PrisonParticles =
        [
            cage["Rattle"].Stars(9, 0.9, Hues.Gold, Hues.Cream).Waiting(),
            cage["Chaff"].Debris(14, [Bits.Blade], Hues.Gold, Hues.Lemon).Within(1.3, 0).Waiting(),
        ];
    }

    private static void AddBoat(Floor wing, SnakeDragonLogic logic)
    {
        var boat = wing.Prop("Rowboat").Touchable("Touch");
        boat.Part("Bow").Seats(CharacterAnimations.Chair);
        boat.Part("Stern").Seats(CharacterAnimations.Chair);

        var near = boat["Landing"];
        var far = boat["OpenWater"];
        // The distance is taken from the two marks, so moving a mark changes the voyage. The clip
        // is scrubbed rather than played, and linear easing keeps position in step with time: if
        // the far mark lies 4 units to the left, a time of 0.25 puts the boat 1 unit left.
        var voyage = new MotionClip("Voyage", 1)
            .MoveX("Voyage", 0, far.Position.X - near.Position.X)
            .Eased(Ease.Linear);
        var track = boat.Scrubbed(voyage);
        boat.Add(() =>
            new WheelBarrowBehaviourModel
            {
                // A bump pushes the boat towards the track's end, which lies on the left, away from the dragon.
                m_Left = near,
                m_Right = far,
                m_Animation = track,
                m_MoveSound = CastleSounds.WaterLoop,
                m_AudioTransform = boat["Voyage"],
            }
        );

        // Rocking moves the hull inside the Voyage node, while the track moves the Voyage node
        // itself, so the two can run together without overwriting each other.
        var rocking = boat["Voyage"]
            .Plays(
                new MotionClip(SnakeDragonBoat.IdleClip, 3.4f)
                    .Looping()
                    .Sway("Hull", 1.6)
                    .Bob("Hull", 0.03)
                    .Lagging(0.25),
                new MotionClip(SnakeDragonBoat.HitClip, 0.9f).Looping().Sway("Hull", 11).MoveY("Hull", 0, 0.16, 0)
            );
        boat.Add(() => new SnakeDragonBoat { m_Animation = rocking });
        // The dragon is given the node that travels along the track, as the boat's root stays
        // where it was placed.
        logic.m_Ship = boat["Voyage"];
        Answers(boat, boat["Planks"], new MotionClip("Creak", 1.9f).Wobble("", 7), CastleSounds.WaterSplash);
    }

    /// <summary>Answers for a thing that is always moving, on a part that its own clip leaves alone.</summary>
    private static void Answers(Thing thing, Node part, MotionClip clip, SoundType sound) =>
        thing.SoundsOnTouch(sound).Add(() => new ShiverOnTouch { Shiver = part.CanPlay(clip) });
}
