/*
 * Assembles the poster and everything that plays with it. AddTo creates the GardensPoster first,
 * because the egg holder, scenes, gun and arrow buttons all keep a reference to it. Paint does not
 * touch the easel itself: splats appear for a moment in a distant darkroom, a camera there draws
 * them into a texture, and a mesh on the easel shows that texture. Balloons are made from a
 * template and report their popping through PosterTally, which the counter carries as well.
 */
using Marrowvale.Content.Islands.DragonPlayground;
using Marrowvale.Content.Main;
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The poster on its easel, with its arrows, balloons, egg board and counter.</summary>
internal static class PosterGame
{
    /// <summary>
    /// The coarse texture takes half of each side, 570 by 345. The halving is integer division, so
    /// keep both numbers even to preserve the proportions.
    /// </summary>
    private const int PictureWidth = 1140;
    private const int PictureHeight = 690;

    /// <summary>Splats are drawn into the picture far above the island, where no other camera looks.</summary>
    private static Vec3 Darkroom => new(0, 200, 0);

    public static GardensPoster AddTo(Floor wing)
    {
        var easel = wing.Prop("Poster");
        // The egg board and the balloons are built inside this initialiser, so m_PosterProgress is
        // set when AddTo returns; the wing passes it straight on to the paint pool.
        var poster = easel.Add(() =>
            new GardensPoster
            {
                m_StaticObject = easel.Get<StaticObject>(),
                m_ObjectDestination = easel["Wings"],
                m_DropCollider = easel.AddBodies(PhysicsBodyType.Others, "Landing")[0],
                m_SwitchSound = CastleSounds.DrawerOpen,
                m_ConfettiParticles = easel["Confetti"].Confetti(70, Hues.Party).Within(2.5, 0.3).Waiting(),
                m_EggManager = easel.Add<SuperEggManager>(),
                m_PosterProgress = AddEggBoard(wing.Prop("EggBoard")),
                m_BalloonsManager = AddBalloons(easel.Part("Balloons")),
            }
        );
        // The holder has the single spot "Spot" and is limited by the SuperEggs.Only settings.
        easel.AddHolder(() => new GardensPosterSH { m_Poster = poster }, SuperEggs.Only, [easel["Spot"]]);
        AddPicture(easel, poster);
        PosterScenes.AddTo(easel, poster);
        // Gun and poster refer to each other, so this half of the link can be made only after the
        // gun has been built with the poster.
        poster.m_Gun = PaintGun.AddTo(wing, easel, poster);

        // The arrows differ only in the sign of m_Direction: -1 here, 1 for the other.
        wing.Prop("PosterBack").AddButton(() => new GardensPosterButton { m_Poster = poster, m_Direction = -1 });
        wing.Prop("PosterOn").AddButton(() => new GardensPosterButton { m_Poster = poster, m_Direction = 1 });
        AddCounter(wing);
        easel.Answers(new MotionClip("Rock", 0.9f).Wobble("", 2), PickSounds.Wood).LetsScroll();
        return poster;
    }

    /// <summary>A push button with the pictures "Up" and "Down".</summary>
    public static void AddButton<T>(this Thing button, Func<T> make)
        where T : PushUpInsideDoubleImageButton =>
        button
            .Touchable()
            .Add(() =>
            {
                // The caller's factory sets what is special to its button; the two pictures are
                // set afterwards and replace any that it chose. The prop needs both parts, "Up"
                // and "Down".
                var it = make();
                it.m_IdleTransform = button["Up"];
                it.m_PressedTransform = button["Down"];
                return it;
            });

    private static void AddPicture(Prop easel, GardensPoster poster)
    {
        // These bounds size the camera's view, the mesh and the splat corner alike, so what is
        // drawn in the darkroom covers the picture on the easel exactly.
        var area = easel.Art["Picture"].Bounds;
        var fine = new TargetTexture(PictureWidth, PictureHeight);
        var coarse = new TargetTexture(PictureWidth / 2, PictureHeight / 2);
        var darkroom = new Node("Darkroom", easel) { LocalPosition = Darkroom };
        // Size is half the height, as for an orthographic camera, so the view is as tall as the
        // area. With no background there is no colour to wipe the texture with, and old splats
        // stay in it.
        var camera = new Node("Camera", darkroom) { LocalPosition = Vec3.Back }.Add(() =>
            new Camera
            {
                Target = fine,
                Background = null,
                Size = area.Height / 2,
                FixedAspect = area.Width / area.Height,
                Order = -1,
            }
        );
        poster.m_Renderer = easel["Picture"]
            .Add(() =>
                new MeshView
                {
                    Mesh = Mesh.Grid(area),
                    Material = new() { Texture = fine },
                }
            );
        // The same corner in two places: on the easel, and in the darkroom below. A spot measured
        // from one can be set down at the same offset from the other. The camera looks at the
        // darkroom's origin, so area.Min is the corner of its view only while the picture's bounds
        // are centred on zero.
        poster.m_EdgePoint = easel["LowerLeft"];
        poster.m_GraphicsEdgePoint = new Node("Splats", darkroom) { LocalPosition = area.Min };
        poster.m_Color = Rgba.Clear;
        // Gives "Splat1" to "Splat3", each of which must be a drawing in the PaintToys sheet.
        poster.m_Templates =
        [
            .. Enumerable.Range(1, 3).Select(i => new Template($"Splat{i}", () => Splat($"Splat{i}"))),
        ];
        // Holds both textures and a ready material for the coarse one, while the camera and the
        // mesh start out on the fine one.
        camera.Node.Add<GardensPosterCameraFormatCheck>(check =>
        {
            check.m_OriginalTexture = fine;
            check.m_SecondaryTexture = coarse;
            check.m_Camera = camera;
            check.m_Renderer2 = poster.m_Renderer;
            check.m_Material2 = new() { Texture = coarse };
            // Must be set before the next line, which adds the trail's emitter to this very node.
            check.m_Particles = easel["Shot"].Then("Trail");
            check.m_Particles.Emits(Bits.Dot).Stream(90).Outwards((0.3, 1)).Living(0.2).Sized((0.12, 0.25));
        });
    }

    /// <summary>A splat lasts only a moment, but the picture keeps it.</summary>
    private static Node Splat(string name)
    {
        // The particle lives for 0.1 and its node for 0.3, so the node is not removed before the
        // splat has been drawn, and used splats do not pile up.
        var splat = new Node(name);
        splat.Emits(PaintToys.Sheet[name].Sprite).Burst(1).Living(0.1).Sized((1, 1.35)).Solid();
        splat.Add(() => new DestroyAfterDelay { m_Delay = 0.3f });
        return splat;
    }

    private static GardensPosterProgress AddEggBoard(Prop board)
    {
        var score = board.Add<GardensPosterProgress>(progress =>
        {
            // The colours are made from the eggs, one clear entry for each, so the two lists have
            // the same length and order.
            progress.m_EggObjects = [.. board.All("Egg")];
            progress.m_EggColors = progress.m_EggObjects.ConvertAll(_ => Rgba.Clear);
        });
        board.Answers(new MotionClip("Rock", 0.9f).Wobble("", 7), PickSounds.Wood).LetsScroll();
        return score;
    }

    private static GardensPosterBalloonsManager AddBalloons(Thing zone) =>
        zone.Add(() =>
            new GardensPosterBalloonsManager
            {
                m_LeftTop = zone["LeftTop"],
                m_RightBottom = zone["RightBottom"],
                m_SpawnPosition = zone.All("Start"),
                m_Bloon = new Template("PosterBalloon", Balloon),
            }
        );

    /// <summary>
    /// The collider, the tally and the animation sit on the root, while the float clip sways only
    /// "Whole", so the area that can be hit stays steady. The layer is the one used for the
    /// paintable parts of the scenes.
    /// </summary>
    private static Node Balloon()
    {
        var root = new Node("PosterBalloon") { Layer = GameLayers.PosterCollider };
        var balloon = Thing.On(root, PaintToys.Sheet["PosterBalloon"]);
        // At 0.3 the whole balloon gives way to the burst and the score event fires, so the count
        // changes as the pop is seen. Holding the last frame keeps the balloon from reappearing.
        // The event needs the PosterTally added to the root below.
        var pop = new MotionClip("Pop", 0.3f)
            .Ending(ClipEnd.Hold)
            .Hide("Whole", from: 0.3)
            .Show("Burst", from: 0.3)
            .Event(0.3, nameof(PosterTally.Score));
        // Floating loops until PopParameter is set, and then the pop clip takes over.
        var graph = new StateGraph()
            .State(new MotionClip("Float", 1.8f).Looping().Sway("Whole", 7))
            .While(GardensPosterBalloon.PopParameter, pop);
        root.Add(() => new CircleCollider { Radius = 0.55f });
        root.Add<PosterTally>();
        root.Add(() =>
            new GardensPosterBalloon
            {
                m_LeftTop = balloon["LeftTop"],
                m_RightBottom = balloon["RightBottom"],
                m_ColorPart = balloon.Picture("Rubber"),
                m_Colors = Pigments.All,
                m_Anim = root.Follows(graph),
            }
        );
        return root;
    }

    private static void AddCounter(Floor wing)
    {
        var counter = wing.Prop("GoalCounter");
        var cards = counter.Part("Cards");
        // The flip squeezes the cards to a twentieth of their height and opens them again.
        var table = counter.Add(() =>
            new GardensPosterNumberTable
            {
                m_LeftNumbers = cards.All("Card"),
                m_LeftParticles = counter["Glitter"],
                m_LeftAnimation = cards.TwoWay(new MotionClip("Flip", 0.3f).ScaleY("", 1, 0.05, 1)),
            }
        );
        counter.Answers(new MotionClip("Ring", 0.8f).Wobble("Bell", 28), RovidavSounds.BellRing).Add<PosterTally>();

        var cheer = counter["Star"].CanPlay(new MotionClip("Cheer", 0.7f).Turn("", 0, 360).Scale("", 1, 1.4, 1));
        // The ceremony needs the table and the table needs the ceremony, so this link is closed
        // last. The star's one player serves for both cheers.
        table.m_Creator = wing.Prop("PosterCeremony").PresentsCups(table, cheer, cheer);
    }
}
