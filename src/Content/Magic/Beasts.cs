/*
 * Makes one character recipe for each Beast, by dressing a bare figure of a person in an animal's
 * drawings. Build hangs the drawn parts on the rig's bones, gives the head a click shape that fits
 * its hood, and adds the places where wings, tails, ears and horns can grow. AddBody sorts the
 * drawn layers by tint for MagicAnimalCharacter, and AddSproutPlaces returns the idle players that
 * the selectificator needs.
 */
namespace Marrowvale.Content.Magic;

/// <summary>The bodies of magic animals. They are on the rig of people, and so can do and wear all that people can but outfits.</summary>
[ToyBox]
internal static class Beasts
{
    private const float Size = 0.92f;

    /// <summary>
    /// The recipe's name comes from Spells.TemplateOf, as do the names given to MagicAnimalManager,
    /// so the two agree.
    /// </summary>
    public static IEnumerable<ToyRecipe> All() =>
        Enum.GetValues<Beast>().Select(beast => new ToyRecipe(Spells.TemplateOf(beast), () => Build(beast)));

    private static Figure Build(Beast beast)
    {
        var figure = Figure.Bare(
            new Person(Spells.TemplateOf(beast), Voice.Critter, Size),
            typeof(MagicAnimalCharacter)
        );
        var animal = figure.Get<MagicAnimalCharacter>();
        var head = figure["Head 1"];
        animal.m_HeadTransform = head;
        animal.m_AnimalHeadCenterTransform = Heads.PrepareForAnyFace(head);
        var art = Art.Sheet("Magic/Animals")[beast.ToString()];
        animal.m_AnimalHeadCenterTransform.LocalPosition += Vec3.Up * (art.Number("data-face-lift") ?? 0);
        AddBody(figure, animal, art);

        // Manes and cheeks are wider than a person's head.
        var hood = art["Hood"].Bounds;
        // The radius is half the shorter side, and reach is what remains of the longer one. A hood
        // of 1.4 by 1 gives a radius of 0.5 and ends 0.2 to the left and right of its centre; a
        // square hood gives a plain circle.
        var half = MathF.Min(hood.Width, hood.Height) / 2;
        var reach = hood.Size / 2 - Vec2.One * half;
        var from = hood.Center - reach;
        var to = hood.Center + reach;
        Bodies.Capsule(head, from, to, half * Size, PhysicsBodyType.Click, figure);

        // The sprouts move by themselves, and must hold still in the tray too.
        figure.Get<CharacterSelectificator>().DestroyNow();
        figure.Add(() => new UniversalCharacterSelectificator { m_Animations = AddSproutPlaces(figure, art) });
        return figure;
    }

    private static void AddBody(Figure figure, MagicAnimalCharacter animal, ArtPart art)
    {
        var layers = new TintedLayers();
        // Parts go through one shared TintedLayers, so the lists read from it below cover the
        // whole body. The small z offsets keep overlapping parts apart in depth.
        Node Put(string part, string bone, float z, float mirror = 1)
        {
            var node = layers.Build(art[part], figure[bone], $"Animal{part}");
            node.LocalPosition = new Vec3(0, 0, z);
            node.LocalScale = new Vec3(mirror, 1, 1);
            return node;
        }

        Put("Hood", "Head 1", 0.008f);
        var torso = Put("Torso", "Spine1", -0.02f);
        foreach (var side in Enum.GetValues<Side>())
        {
            // The side's number, negated, becomes the X scale, so one drawing of a limb serves
            // both sides.
            var mirror = -(int)side;
            Put("Arm1", $"{side}Arm1 1", 0, mirror);
            Put("Arm2", $"{side}Arm2 1", -0.001f, mirror);
            Put("Hand", $"{side}Arm3 1/H1", 0, mirror);
            Put("Leg1", $"{side}Leg1 1", 0, mirror);
            Put("Leg2", $"{side}Leg2 1", -0.001f, mirror);
            Put("Foot", $"{side}Leg3 1", -0.002f, mirror);
        }

        // The indexer returns a new array of what has been built so far, so read it only after the
        // last Put.
        animal.m_BodyRenderers = layers["body"];
        animal.m_ShadowRenderers = layers["shade"];
        animal.m_LightingRenderers = layers["light"];
        animal.m_OptimizeMerge = [torso];
        animal.m_OptimizeMeshFilter = torso.Add<MeshView>();
    }

    private static ClipPlayer[] AddSproutPlaces(Figure figure, ArtPart art)
    {
        var flap = Idle(1.1f).ScaleX("Sprout", 1, 0.78, 1).Sway("Sprout", 7);
        var twitch = Idle(3.4f).Turn("Sprout", 0, 3, 0, -9, 2, 0);
        var back = figure["Spine2"];
        var head = figure["Head 1"];
        // The hood is drawn at the head bone's origin, so the distance from hood to horns in the
        // drawing is also the horns' place on the bone.
        var horns = (art.PositionOf("Horns") - art.PositionOf("Hood")).WithZ(art["Horns"].Number("data-z") ?? 0);
        return
        [
            Place(SproutType.Back, back, new(0.2f, 0.06f, 0.012f), flap),
            Place(SproutType.Back, back, new(-0.2f, 0.06f, 0.012f), flap),
            Place(SproutType.Tail, figure["Body1"], new(0.26f, -0.02f, 0.005f), Idle(1.7f).Sway("Sprout", 9)),
            Place(SproutType.Ear, head, new(0.62f, 1.16f, 0.014f), twitch),
            Place(SproutType.Ear, head, new(-0.62f, 1.16f, 0.014f), twitch),
            Place(SproutType.Head, head, horns, Idle(2.6f).ScaleY("Sprout", 1, 1.04, 1)),
        ];

        static MotionClip Idle(float seconds) => new MotionClip("Idle", seconds).Looping();
    }

    private static ClipPlayer Place(SproutType type, Node bone, Vec3 at, MotionClip motion)
    {
        // The back and the head take several places, hence FreeName. A place left of the bone is
        // mirrored: x = -0.2 gives a scale of -1, while 0 stays unmirrored.
        var place = new Node(bone.FreeName($"{type}Place"), bone)
        {
            LocalPosition = at,
            LocalScale = new(at.X < 0 ? -1 : 1, 1, 1),
        };
        // The clips move this child and not the place, since a ScaleX from 1 to 0.78 on the place
        // itself would undo its mirroring.
        var root = new Node("Sprout", place);
        var player = place.Plays(motion);
        place.Add(() =>
            new MagicAnimalSprout
            {
                m_Type = type,
                m_SproutTransform = root,
                m_Animation = player,
            }
        );
        return player;
    }
}
