/*
 * Builds the worm's jellies and the jelly monster. Both go through Wobbles, which sets up a spine
 * of atoms and lets the "Body" picture bend after it, so a change there shows in all of them. The
 * jellies differ only in two colours, and the monster adds a face, a voice, a glow and its clips.
 * GiantWorm takes the jelly makers as templates, and FairyGlade puts the monster in its bush.
 */
using Marrowvale.Game.Islands.WitchHouse;
using static Marrowvale.Content.Islands.WitchHouse.ForestWing;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The jellies that the worm spits out, and the jelly monster.</summary>
[ToyBox]
internal static class JellyFolk
{
    /// <summary>
    /// These are the very colours that Jelly replaces, so the lime jelly looks as it is drawn.
    /// </summary>
    public static Toy LimeJelly() => Jelly("#9be05f", "#3c8448");

    public static Toy CherryJelly() => Jelly("#ff7a85", "#a8353a");

    public static Toy OrangeJelly() => Jelly("#ffb84a", "#b9621e");

    public static Toy BlueberryJelly() => Jelly("#7fb8ff", "#3f4fa8");

    public static Toy JellyMonster()
    {
        var monster = Toy.Of<JellyMonsterBehaviourModel>(ToySheet["JellyMonster"])
            .Tagged(Figure.Tag)
            .Sounds(ForestSounds.Floor2.FatSelect, ForestSounds.Floor2.FatRelease)
            .Voiced<Toy, CharacterBase>(new(240, 0.85, Growl: 0.25))
            .Body(PhysicsBodyType.Snapper)
            .Wobbles();
        monster.UseDepth<BushMonsterPosition>();
        monster.Root.MarkAt(Rig.SeatMark, Vec3.Zero);
        monster.Bottom.m_DrawnHeight *= 0.35f;
        monster.Add<PrimitiveCharacterBehaviourDecision>();
        monster.Add<ObjectDragger>();
        monster.Add<JellyMonsterSnapper>();
        var face = FarmAnimals.AddFace<EyebrowsCharacterEmotions>(monster, "MonsterEater");
        face.m_NormalEyeBrow = monster["Brows"];
        face.m_MadEyeBrow = monster["CrossBrows"];

        // The glow is made switched off and left to JellyMonsterParticles.
        var glow = monster["Glow"].Sparkles().Within(1.1).Upwards((0.4, 0.7)).Living((2, 2.6)).Sized((0.45, 0.6)).Off();
        monster.Add(() => new JellyMonsterParticles { m_Particles = glow });

        // Each clip ends on the value it starts with, 1 or 0.98, so it can loop without a jerk.
        // The one player is shared by the animator and the selectificator below.
        var body = monster.Root.Plays(
            new MotionClip(CharacterAnimations.Idle, 2.2f).Looping().Squash("Model", 1, 1.04, 1),
            new MotionClip(CharacterAnimations.Dancing, 0.8f).Looping().Squash("Model", 1, 0.85, 1.1, 0.85, 1),
            new MotionClip(Poses.Hide, 3).Looping().Squash("Model", 0.98, 1.06, 0.98)
        );
        monster.Add(() =>
            new PrimitiveCharacterAnimator { m_Animation = body, m_NormalAnimation = CharacterAnimations.Idle }
        );
        monster.Add(() => new AnimationBasedSelectificator { m_Animation = body });
        return monster;
    }

    /// <summary>
    /// Both pairs must name the colours of the drawing exactly. The body colour is also passed to
    /// Dish.
    /// </summary>
    private static Toy Jelly(string colour, string outline) =>
        Toy.Of<JellyBehaviourModel>(ToySheet.Recoloured(("#9be05f", colour), ("#3c8448", outline))["Jelly"])
            .Sounds(PickSounds.Gel, DropSounds.Gel)
            .Dish(colour)
            .Wobbles();

    /// <summary>The jelly's part "Body" bends and stretches between its foot and its "Face".</summary>
    private static Toy Wobbles(this Toy jelly)
    {
        var model = jelly["Model"];
        var face = jelly["Face"];
        var height = face.LocalPosition.Y;
        var spine = new Node("Spine", jelly);
        var stretch = new Node("Stretch", model);
        // Two links give three atoms: at the foot, at half the face's height and at the face. A
        // drawing without "Face" or "Model" cannot wobble.
        var atoms = spine.AddSpine(height, links: 2, inertia: 0.88f);

        // The spine stands up because its gravity points upwards.
        var system = spine.Add(() =>
            new JellyVerletSystem
            {
                m_Gravity = Vec3.Up * 0.04f,
                m_Compensation = 0.88f,
                m_InitialScaleOne = true,
                m_LineRootTransform = stretch,
                m_WiggleDistance = 0.22f,
                m_WiggleSpeed = 15,
            }
        );
        // Saved before the waist and the face are tied to the atoms, while the spine still stands
        // straight.
        system.SaveDefaultState();

        var waist = new Node("Waist", model) { LocalPosition = Vec3.Up * height / 2 };
        // The waist stands level with the middle atom and gives it the full share. The face is
        // level with the top atom and gives the middle one only 0.3.
        Follow(waist, lowerShare: 1);
        Follow(face, lowerShare: 0.3f);
        // The bones are listed from the foot upwards. Bends also removes the flat picture of
        // "Body", which the mesh replaces.
        jelly.Bends("Body", model, waist, face);
        return jelly.With(it => it.Add<DynamicVerletSystemSelectificator>());

        // Marks the part's present position under the stretch node, as "WaistHeight" for the
        // waist, so a part must stand in its place before it is passed in.
        void Follow(Node part, float lowerShare) =>
            part.Add(() =>
                new JellyMonsterHead
                {
                    m_Root = model,
                    m_2 = atoms[1],
                    m_3 = atoms[2],
                    m_Func = lowerShare,
                    m_LineRoot = stretch.MarkAt($"{part.Name}Height", part.Position),
                }
            );
    }
}
