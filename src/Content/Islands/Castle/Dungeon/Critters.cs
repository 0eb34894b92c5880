/*
 * Builds the dungeon's small creatures and the places they live in. Bat and BarrelGhost share
 * Flier, which adds the voice, face and idle motion through CritterWords. The extension methods
 * then furnish a floor with a spider on its thread, a wall whose niches hide the bat, and a barrel
 * that holds the ghost. Wall and barrel recognise their guest by the name of its builder method,
 * so these names count as data.
 */
using Marrowvale.Game.Islands.Castle;

namespace Marrowvale.Content.Islands.Castle;

/// <summary>The creatures of the dungeon: the bat in its wall, the ghost in its barrel, and the spiders.</summary>
[ToyBox]
internal static class Critters
{
    private const float CeilingHeight = 4.5f;
    private const float NicheRadius = 0.55f;
    private const float HalfSpider = 0.4f;
    private const float InFrontOfTree = Depths.Foreground / 2;

    /// <summary>
    /// The wings swing from -32 to 32 degrees and back within the 0.6 second loop, the left one
    /// opposite to the right; the art needs parts LeftWing and RightWing.
    /// </summary>
    public static Toy Bat() =>
        Flier("Bat", Voice.Critter with { Pitch = 760 }, Idle(0.6f).Flapping(32).Bob("Model", 0.05))
            .With(bat => bat.Add<BatSnapper>());

    public static Toy BarrelGhost() =>
        Flier("BarrelGhost", new(330, 0.8, Breath: 0.4, Pace: 0.8), Idle(2).Flapping(20).Sway("Model", 4))
            .With(ghost => ghost.Add<PrimitiveCharacterSnapper>());

    extension(Floor floor)
    {
        /// <summary>A spider that bobs below a marker, on a thread from the ceiling.</summary>
        public void Spider(string at, ArtSheet sheet)
        {
            var anchor = floor[at];
            // The upper end keeps the marker's x and takes its height from the middle of the
            // floor's area: with the middle at y 2, the thread starts at y 6.5.
            var thread = anchor.MarkAt("Thread", anchor.Position.WithY(floor.Area.Center.Y + CeilingHeight));
            // Speaks looks up a Mouth with the parts Shut and Wide, so any sheet passed in must
            // draw them on its spider.
            var spider = floor.Prop(sheet["Spider"], at).Touchable().Speaks<Prop, CharacterNoGuiBase>(Voice.Critter);
            spider.Add(() => new SpiderDynamicBehaviourModel { m_DownDistance = -0.3f, m_Interval = 0.5f });
            spider.Add<SpiderEyeTracking>();
            spider["Legs"].Loops(Liveliness.Every(1.4f).Turn("Right", 0, 7, 0).Turn("Left", 0, -7, 0));

            var silk = thread.Add(() => new LineView { Width = 0.04f, Colour = Hues.Cream });
            // This mark is set on the spider's own root and the other end on the marker, so the
            // line stretches as the spider bobs or is pulled.
            var spinneret = spider.Root.MarkAt("Spinneret", spider.Root.Position + Vec3.Up * HalfSpider);
            thread.Add(() => new LineRendererOfTransforms { m_LineRenderer = silk, m_Points = [thread, spinneret] });

            // The thread hangs in front of all arches and of the talking tree, since the spider can be pulled there.
            thread.Position = thread.Position.WithZ(InFrontOfTree);
        }

        public void BatWall(string at)
        {
            var wall = floor.Prop(DungeonWing.Props["BatWall"], at);
            var niches = wall.All("Niche");
            // No bat is put on the floor here: the wall starts with the bat inside, and the niches
            // below carry the template to create it from.
            var hiding = wall.Add(() =>
                new HidingBat
                {
                    m_Nisos = niches,
                    m_ColliderSize = NicheRadius,
                    m_BatInside = true,
                    m_Collider = Array.ConvertAll(
                        niches,
                        niche => Bodies.Circle(niche, Vec2.Zero, 0, PhysicsBodyType.Click, niche)
                    ),
                }
            );
            // The hole accepts the bat alone, by its method name; renaming Bat changes this name
            // with it.
            var hole = wall.Part("Hole")
                .AddHolder(() => new HidingBatHole { m_BatHide = hiding }, new() { m_SnapNames = [nameof(Bat)] });
            wall.Part("Hole").Answers(new MotionClip("Knock", 0.6f).Wobble("", 7), PickSounds.Wood);

            // One graph is shared by the niches. The eyes are flattened to nothing until the Blink
            // parameter holds, and then peep out. The event at 0.62 falls just as the lids close
            // towards 0.1 at 0.66, and it names a method of NicheEyes, which is why each niche
            // gets that component as well.
            var eyes = new StateGraph()
                .State(new MotionClip("Dark", 1).Looping().ScaleY("Eyes", 0))
                .While(
                    HidingBat.Blink,
                    new MotionClip("Peep", 2.2f)
                        .Looping()
                        .ScaleY("Eyes", 1, (0.6, 1), (0.66, 0.1), (0.72, 1), 1)
                        .MoveX("Eyes", 0, 0.07, -0.07, 0, 0)
                        .Event(0.62, nameof(NicheEyes.Blinked))
                );
            foreach (var niche in niches)
            {
                niche.Follows(eyes);
                niche.Add(() => new NicheEyes { Hole = hole });
                niche.Add(() =>
                    new HidingBatInstantiator { m_Bat = hiding, m_PossibleObjectsToCreate = [Toys.Template(Bat)] }
                );
            }
        }

        public void GhostBarrel(string at)
        {
            var barrel = floor
                .Prop(DungeonWing.Props["GhostBarrel"], at)
                .SoundsOnTouch(PickSounds.Wood, DropSounds.Wood);
            var rider = barrel.Part("Rider");

            // The holder sinks with its guest, but its body stays at the barrel's mouth, where things are dropped in.
            Bodies.Shaped(barrel["Mouth"], barrel.Art["Mouth"], PhysicsBodyType.SnapperHolder, rider);
            // The holder comes before the ghost, which is put at this same spot and held from the
            // start.
            rider.AddHolder<SnapperHolderGhost>(
                data: new() { m_SnapNames = [nameof(BarrelGhost)] },
                spots: Spots.MakeRoom(barrel, [barrel["Spot"]], Spots.Room)
            );
            barrel.Stirs(new MotionClip("Knock", 0.6f).Squash("", 1, 0.92, 1.04, 1));
            floor.Put(BarrelGhost, at: barrel["Spot"]).Held();
        }
    }

    /// <summary>
    /// The clip bears the standard idle name. Lives takes the name of its first clip as the normal
    /// animation, so this is what a flier returns to.
    /// </summary>
    private static MotionClip Idle(float seconds) => new MotionClip(CharacterAnimations.Idle, seconds).Looping();

    /// <summary>
    /// The name must exist in the dungeon's toy sheet, with a Mouth and Eyes in its art, since
    /// Speaks and Lives look these up.
    /// </summary>
    private static Toy Flier(string name, Voice voice, MotionClip idle) =>
        Toy.Of<LeviathandCharacterBehaviourModel>(DungeonToys.Sheet[name])
            .Sounds(PickSounds.Clothes, DropSounds.Clothes)
            .Body(PhysicsBodyType.Snapper)
            .Speaks<Toy, CharacterBase>(voice)
            .Lives(idle)
            .With(flier => flier.Add<PrimitiveCharacterBehaviourDecision>());
}
