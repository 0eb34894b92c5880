/*
 * Sets up the glade's plants on the forest floor. AddGlade is the entry, called from
 * ForestWing.Furnish. It passes each helper a prop that already stands at its spot, or the whole
 * floor where a toy has to be put inside the plant as well. The helpers hang clips, sounds, touch
 * bodies and click components on the prop, and find its parts by the names drawn in the Props
 * sheet. The flower and the lily share the Unfolding clip, and the two bushes share Rustles for
 * their sounds.
 */
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Content.Islands.WitchHouse.ForestWing;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The forest's plants: mushrooms, the fairies' flower, a lily, and two bushes with somebody in them.</summary>
internal static class FairyGlade
{
    /// <summary>How far the flower can be pulled from where it stands.</summary>
    private const float FlowerGive = 0.9f;

    public static void AddGlade(this Floor wing)
    {
        // The name serves twice: "RedShroom" picks the drawing and, with "Spot" added, the place
        // "RedShroomSpot". Another mushroom needs both entries under matching names.
        foreach (var name in (string[])["RedShroom", "BlueShroom", "GoldShroom"])
        {
            AddMushroom(wing.Prop(Props[name], at: $"{name}Spot"));
        }

        // The bird's squash starts and ends at 1, so a startle leaves it in the shape in which the
        // next one begins.
        wing.Prop(Props["FeatherNest"], at: "NestSpot")
            .Gives(GladeToys.TealFeather, GladeToys.GoldFeather, GladeToys.PinkFeather)
            .Answers(
                new MotionClip("Startle", 0.6f).Squash("Bird", 1, 1.25, 0.9, 1),
                SoundClip.FromRecipe("Call_FeatherNest", Foley.Cheep().Times(2, 0.15))
            );

        AddFlower(wing);
        AddLily(wing.Prop(Props["WaterLily"], at: "LilySpot"));
        AddMonsterBush(wing);
        AddSnakeBush(wing.Prop(Props["SnakeBush"], at: "SnakeBushSpot"));
    }

    private static void AddMushroom(Prop mushroom)
    {
        mushroom["Spores"].Stars(16, 1, Hues.Lemon, Hues.Pink, Hues.Teal);
        // Puff and Bloon hold their last pose, so the clip that undoes each one must start from
        // exactly that pose. Puff ends with the cap at 0.35 and the body at 0.9, and Bloon with
        // the cap at 1.35 by 2.3 and the body raised 0.5. Change an end value here and the first
        // value of its Reverse clip has to change too, or the mushroom jumps.
        MotionClip[] clips =
        [
            new MotionClip(MushroomClick.Shake, 1.6f)
                .Turn("Body", 0, 12, -12, 10, -8, 5, -2, 0)
                .Turn("Cap", 0, -10, 16, -16, 12, -8, 4, 0),
            new MotionClip(MushroomClick.Puff, 0.6f)
                .Ending(ClipEnd.Hold)
                .Scale("Cap", 1, (0.4, 1.45), (0.5, 0.3), 0.35)
                .Squash("Body", 1, 1.15, 0.8, 0.9)
                .Show("Spores", from: 0.45),
            new MotionClip(MushroomClick.Puff + MushroomClick.Reverse, 0.5f)
                .Scale("Cap", 0.35, 1.15, 1)
                .Squash("Body", 0.9, 1.05, 1),
            new MotionClip(MushroomClick.Bloon, 1.4f)
                .Ending(ClipEnd.Hold)
                .ScaleX("Cap", 1, 1.2, 1.15, 1.4, 1.35)
                .ScaleY("Cap", 1, 1.6, 1.5, 2.4, 2.3)
                .MoveY("Body", 0, 0, 0.1, 0.5),
            new MotionClip(MushroomClick.Bloon + MushroomClick.Reverse, 0.6f)
                .ScaleX("Cap", 1.35, 0.9, 1)
                .ScaleY("Cap", 2.3, 0.8, 1)
                .MoveY("Body", 0.5, 0, 0),
        ];

        var player = mushroom.Root.CanPlay(clips);
        // The sounds carry no names, only an order: shake, explode, bloon, the same as the clips
        // above. Keep the two in step.
        mushroom
            .Touchable()
            .Add(() =>
                new MushroomClick
                {
                    m_Animations = player,
                    m_SoundFX =
                    [
                        ForestSounds.Floor2.ShroomShake,
                        ForestSounds.Floor2.ShroomExplode,
                        ForestSounds.Floor2.ShroomBloon,
                    ],
                }
            );
    }

    /// <summary>
    /// The order of the steps matters here: the controller takes the stem's system and top, the
    /// petals take the controller, and the holder takes the petals and the spots. The touch bodies
    /// come after these and report to the grip.
    /// </summary>
    private static void AddFlower(Floor wing)
    {
        var flower = wing.Prop(Props["FairyFlower"], at: "FlowerSpot");
        var bole = flower["Bole"];
        var crown = flower["Crown"];
        var spots = Spots.MakeRoom(flower, [flower["Spot"]], Spots.Room);
        // Bends swaps the stem's flat picture for a mesh bound to the bole and the crown, so the
        // stem follows when the crown is pulled away from the bole.
        flower.Bends("Stem", bole, crown);

        var (system, top) = flower.AddStem();

        // Both marks begin at the crown's position. Rest is the point from which the pull is
        // measured, and Grip is the node that carries the controller, the sounds and the holder.
        var rest = flower.Root.MarkAt("Rest", crown.Position);
        var grip = flower.Root.MarkAt("Grip", crown.Position);
        var pull = grip.Add(() =>
            new VerletController
            {
                m_A = top,
                m_System = system,
                m_Speed = 20,
                m_LimitTransform = rest,
                m_LimitDistance = FlowerGive,
            }
        );
        var petals = grip.Add(() =>
            new FlowerFairyHolderAnimation { m_Controller = pull, m_Animation = flower.TwoWay(Unfolding(0.3f)) }
        );
        // Uses the same origin and the same 0.9 as the controller's limit above. Both read
        // FlowerGive, so that the two cannot disagree about how far the flower gives.
        grip.Add(() => new VerletDynamicBehaviourModel { m_Origin = rest, m_Distance = FlowerGive });
        grip.Add(() => new AudioOnDown { m_Sound = ForestSounds.Floor1.BushActionDown });
        grip.Add(() => new AudioOnUp { m_Sound = ForestSounds.Floor1.BushActionUp });
        // Lists the one tag that ForestFolk.Fairy puts on its toys. A new visitor for the flower
        // needs that tag, or a tag of its own added here.
        grip.Add(() =>
            new FlowerFairyHolderSH
            {
                m_Animations = petals,
                m_CollisionTransform = flower["Grasp"],
                m_SnapTransforms = [.. spots],
                m_ParameterObject = new DataSnapperHolder
                {
                    m_SnapTags = [ForestFolk.FairyTag],
                    m_Effect = ParticleType.MagicDust,
                },
            }
        );
        Bodies.Shaped(flower["Grasp"], flower.Art["Grasp"], PhysicsBodyType.Click, grip);
        Bodies.Shaped(flower["Tips"], flower.Art["Tips"], PhysicsBodyType.Click, grip);
        // The outline of "Grasp" is used a second time, now as a snapper holder, so the area that
        // takes a click is also the area where a fairy can be dropped.
        Bodies.Shaped(flower["Grasp"], flower.Art["Grasp"], PhysicsBodyType.SnapperHolder, grip);
        system.SaveDefaultState();

        // Keep this before the last component of the grip, which reads ShiverOnTouch from the
        // flower's root and counts on finding one there.
        flower.Answers(
            new MotionClip("Rustle", 0.9f).Squash("Bole", 1, 0.6, 1.25, 0.85, 1.05, 1),
            ForestSounds.Floor1.BushActionDown
        );

        // A tap on the crown is over before the flower sways, so it rustles too.
        grip.Add(() => new ShiverOnTouch { Shiver = flower.Root.Get<ShiverOnTouch>()!.Shiver });

        // The first fairy starts in the flower's own spot and is held there, while the second
        // hovers at a spot of the floor.
        wing.Put(ForestFolk.RoseFairy, at: spots[0]).Held();
        wing.Put(ForestFolk.BluebellFairy, at: "FairySpot").Hovering();
    }

    private static void AddLily(Prop lily)
    {
        // Unfolding makes a new clip at each call, so the frog's track is added to the lily's clip
        // alone and the flower's petals stay as they are. The frog shoots up to 0.3 and settles at
        // 0.2.
        var opening = lily.TwoWay(Unfolding(0.35f).MoveY("Frog", 0, (0.3, 0.3), 0.2));
        lily.SoundsOnTouch(ForestSounds.Floor1.LillyOpen).Add(() => new TwoStateAnimOnDownUp { m_Animation = opening });
        lily.Add(() => new AudioOnUp { m_Sound = ForestSounds.Floor1.LillyClose });
        lily.Stirs(new MotionClip("Bob", 0.7f).Squash("", 1, 0.88, 1.08, 0.97, 1));
    }

    /// <summary>The petals open most of the way at once, so that a short tap shows who is inside.</summary>
    private static MotionClip Unfolding(float seconds) =>
        new MotionClip("Open", seconds).Turn("LeftPetal", 0, (0.3, 62), 54).Turn("RightPetal", 0, (0.3, -62), -54);

    /// <summary>
    /// The bush is looked up by the constant of JellyMonsterSnapper, the component that JellyFolk
    /// adds to the monster, so bush and monster agree on one name. The hollow has to exist before
    /// Conceals can tie it to the parting of the bush.
    /// </summary>
    private static void AddMonsterBush(Floor wing)
    {
        var bush = wing.Prop(Props[JellyMonsterSnapper.OwnBush], at: "MonsterBushSpot");
        var seat = bush.AddHollow();
        bush.Conceals(seat, bush.Rustles<HiddenCharacterBush>(new("Part", 0.5f), by: 0.95));
        wing.Put(JellyFolk.JellyMonster, at: bush["Spot"]).Held();
    }

    private static void AddSnakeBush(Prop bush)
    {
        var snake = bush.Part("Snake")
            .Voiced<Thing, CharacterNoGuiBase>(new(300, 0.9, Breath: 0.6))
            .Touchable("Scales")
            .Touchable("Coil");
        FarmAnimals.AddFace<CharacterEmotions>(snake, "SnakeEater");
        snake.SoundsOnTouch(PickSounds.Hay);
        snake["Head"].Plays(new MotionClip("Charm", 2.8f).Looping().Sway("", 9).MoveX("", 0, -0.06, 0, 0.06, 0));

        // The pop overshoots: it grows from 0.6 to 1.3 and then settles at 1.2.
        var rising = new MotionClip("Part", 0.5f).Scale("Pop", 0.6, (0.6, 1.3), 1.2);
        var parts = bush.Rustles<Snake>(rising, by: 0.8);
        parts.m_SnakeTransform = snake;
        // Two sets of click bodies belong to the two states: those at the sides for the parted
        // bush, and "Closed" for the shut one. The index takes the first body of "Closed", so that
        // part must yield at least one.
        parts.m_OnBodies = [.. bush.SideBodies().Select(body => body.Node)];
        parts.m_OffBodies = [bush.AddBodies(PhysicsBodyType.Click, "Closed")[0].Node];
        parts.m_RevealExpression = ExpressionType.Wow;
        parts.m_RevealDelay = 0.25f;
    }

    /// <summary>
    /// Adds the opening and closing sounds that both bushes share. It returns the component as its
    /// own type T, which lets AddSnakeBush go on to set fields that belong to Snake.
    /// </summary>
    private static T Rustles<T>(this Prop bush, MotionClip clip, double by)
        where T : ClickAnd2StateAnimation, new()
    {
        var parts = bush.Parts<T>(clip, by);
        parts.m_OnSound = ForestSounds.Floor1.BushOpen;
        parts.m_OffSound = ForestSounds.Floor1.BushClose;
        return parts;
    }
}
