/*
 * Turns the drawings of the colour dragon into toys that can be assembled, painted and touched.
 * The table Kinds drives it: it gives each type the prefix of its drawings' names and the step
 * that fits it out. All makes a recipe for each drawing, and Build then goes from the common part
 * through paint and touch shapes to that step. Necks and tails also get a strip, which bends their
 * skin along joints.
 */
namespace Marrowvale.Content.Dragons;

/// <summary>The parts of the colour dragon: every group in Parts.svg whose name starts like a kind.</summary>
/// <remarks>A part hangs by its plug, at its origin, in the marker "{type}Slot" of the part that holds it.</remarks>
[ToyBox]
internal static partial class DragonParts
{
    /// <summary>
    /// A prefix need not resemble its type: Leg has "DragonLegs" and Head has "DragonHorns". None
    /// may begin with another, as Of would then find the drawings of both. A type without a row
    /// makes the lookups throw.
    /// </summary>
    private static readonly OrderedDictionary<DragonViewType, (string Prefix, Action<KitPart> Fit)> Kinds = new()
    {
        [DragonViewType.Body] = ("DragonBody", _ => { }),
        [DragonViewType.Neck] = ("DragonNeck", FitNeck),
        [DragonViewType.Tail] = ("DragonTail", FitTail),
        [DragonViewType.Leg] = ("DragonLegs", legs => Animate<ColorDragonLegsAnimator>(legs, DragonMoves.Legs)),
        [DragonViewType.Arm] = ("DragonArms", FitArms),
        [DragonViewType.Wings] = ("DragonWings", FitWings),
        [DragonViewType.Head] = ("DragonHorns", FitHorns),
    };

    public static ArtSheet Sheet => Art.Sheet("Dragons/Parts");

    /// <summary>
    /// Sorted by the value of the type, unlike All, which keeps the order of the table.
    /// </summary>
    public static IEnumerable<DragonViewType> Types => Kinds.Keys.Order();

    private static ArtSheet GhostSheet => Art.Sheet("Dragons/Ghosts");

    public static IEnumerable<ToyRecipe> All() =>
        Kinds.Keys.SelectMany(type => Of(type).Select(art => new ToyRecipe(art.Name, () => Build(type, art))));

    /// <summary>The drawings of one kind, which are named like their toys.</summary>
    public static IEnumerable<ArtPart> Of(DragonViewType type) =>
        Sheet.Root.Children.Where(art => art.Name.StartsWith(Kinds[type].Prefix, StringComparison.Ordinal));

    public static string NameOf(DragonViewType type, string variant) => Kinds[type].Prefix + variant;

    /// <summary>
    /// Built from the type and not the prefix, so Leg gives "LegPlug" while NameOf gives
    /// "DragonLegsChunky".
    /// </summary>
    public static string MarkOf(DragonViewType type) => $"{type}Plug";

    private static KitPart Part(DragonViewType type, ArtPart art)
    {
        var part = new KitPart(art, typeof(DragonCompositorObjectBehaviourModel), CompositorClickPhysicsType.Dragon);
        part.Add(() => new DragonObjectType { m_Type = type, m_AdditionalObject = type == DragonViewType.Head });
        return part.Sounds(PickSounds.Plastic, DropSounds.Toy);
    }

    private static Toy Build(DragonViewType type, ArtPart art)
    {
        var part = Part(type, art);
        part.Add<ColorDragonPart>();
        // The strip draws the skin instead. It goes before MakePaintable, which then finds no node
        // for it and gives it no converter; AddStrip still reads its drawing from the art.
        part.Find("Skin")?.DestroyNow();
        MakePaintable(part, art);
        part.AddKitBodies(PhysicsBodyType.Click);
        // Last, because the steps rely on what came before: FitHorns on ColorDragonPart, and
        // FitTail on the capsule among the touch shapes.
        Kinds[type].Fit(part);
        return part;
    }

    /// <summary>Gives each picture its converter, but for those of class "plain", such as eyes and teeth.</summary>
    private static void MakePaintable(Thing part, ArtPart art)
    {
        // A drawing without a node, or of class "plain", is left out together with all that is
        // below it.
        var node = part.NodeOf(art);
        if (node == null || art.HasClass("plain"))
        {
            return;
        }

        if (art.HasClass("mesh"))
        {
            MakeMeshes(part, art);
            return;
        }

        // A picture may be split into layers below its node. They share its second colour, and the
        // node itself counts only if it has a sprite.
        var layers = node.Children.Where(child => child.Name.StartsWith("Layer", StringComparison.Ordinal));
        foreach (var picture in layers.Append(node).Where(layer => layer.Has<SpriteView>()))
        {
            picture.Add(() => new DragonSpriteConverter { m_SecColorType = SecondColourOf(art) });
        }

        foreach (var child in art.Children)
        {
            MakePaintable(part, child);
        }
    }

    private static void MakeMeshes(Thing part, ArtPart group)
    {
        // The sprites of the group give way to meshes, which are merged here. Each child must be a
        // picture itself, as this doesn't look further down.
        part.NodeOf(group).Add<DragonSvgMerge>();
        foreach (var (art, node) in group.Children.Select(art => (art, part.NodeOf(art))))
        {
            node.Get<SpriteView>()!.DestroyNow();
            node.Add(() => new MeshView { Mesh = art.ToMesh() });
            node.Add(() => new DragonSvgConverter { m_SecColorType = SecondColourOf(art) });
        }
    }

    /// <summary>
    /// The nearest "data-second" on the way up wins, so one on a group serves its children unless
    /// they have their own. Some ancestor must have it, spelled like a member of the type: "Wings",
    /// not "wings".
    /// </summary>
    private static DragonViewType SecondColourOf(ArtPart art) =>
        art.Attribute("data-second") is { } role ? Enum.Parse<DragonViewType>(role) : SecondColourOf(art.Parent!);

    private static T Animate<T>(Toy part, MotionClip[] clips)
        where T : ColorDragonSmallAnimator, new()
    {
        part.Root.CanPlay(clips);
        return part.Add<T>();
    }

    /// <summary>Bends the part's "Skin" through nodes "Joint0", "Joint1"... at the corners of its "Spine".</summary>
    private static ColorDragonAdvancedLineOnTransforms AddStrip(Thing part)
    {
        // Comes from the art, since the node of the skin is gone by now. Its height sets the width
        // of the strip: 1.2 gives 0.6.
        var skin = part.Art["Skin"];
        var node = new Node("Strip", part);
        return node.Add(() =>
            new ColorDragonAdvancedLineOnTransforms
            {
                m_Transforms =
                [
                    .. part
                        .Art.OutlineOf("Spine")
                        .Select((point, i) => new Node($"Joint{i}", node) { LocalPosition = point }),
                ],
                m_Sprite = skin.Sprite,
                m_Width = skin.Sprite.Bounds.Height / 2,
                m_HermitePointsCount = 7,
                m_WidthSubdivisions = 3,
                m_InitialMaterial = new(Look.TwoColours),
                m_SecColorType = SecondColourOf(skin),
                m_Color1 = Rgba.White,
                m_Color2 = Rgba.White,
            }
        );
    }

    private static void FitTail(Toy tail)
    {
        var joints = AddStrip(tail).m_Transforms;
        new Node("DynamicObjectBottomTail", tail) { LocalPosition = joints[4].LocalPosition };
        // The capsule runs between joints 3 and 4, so the touch shape follows the tail as it wags.
        var tip = tail["Touch2"].GetBelow<CompositorClickPhysicsCapsule>()!;
        tip.m_AObject = joints[3];
        tip.m_BObject = joints[4];
        tail.Add<ColorDragonTail>();
        Animate<ColorDragonTailAnimator>(tail, DragonMoves.Tail);
    }

    private static void FitWings(Toy wings)
    {
        Animate<ColorDragonWingAnimator>(wings, DragonMoves.Wings);

        // The touch shapes move with the wings, so that a finger finds them spread or folded.
        wings["Touch"].SetParent(wings["Near"]);
        wings["Touch2"].SetParent(wings["Far"]);
        // Only some wings have a third touch shape; the first two are required.
        wings.Find("Touch3")?.SetParent(wings["Near"]);
    }

    private static void FitArms(Toy arms)
    {
        var animator = Animate<ColorDragonHandsAnimator>(arms, DragonMoves.Arms);

        // A thing hangs 0.4 below the holder, and so reaches a little way up between the paws.
        var paws = new Node("Paws", arms["Near"]) { LocalPosition = new(-0.62f, 0.5f, -0.03f) };
        Bodies.Circle(paws, Vec2.Down * 0.8f, 0.3f, PhysicsBodyType.SnapperHolder, paws);
        paws.Add(() => new ColorDragonFlipZetBase { ZetInverse = true });
        // The tag lets only food snap to the paws.
        paws.Add(() =>
            new ColorDragonHands
            {
                m_Animator = animator,
                m_SnapTransforms = [paws],
                m_ParameterObject = new DataSnapperHolder { m_SnapTags = [FoodParameters.Tag] },
            }
        );
    }

    /// <summary>On a finished dragon, a finger on the horns must find the head.</summary>
    private static void FitHorns(Toy horns) => horns.Get<ColorDragonPart>().m_NeckColliders = horns["Touch"];
}
