using Marrowvale.Content.Islands.DragonPlayground;
using Marrowvale.Content.Main;
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>The poster on its easel, with its arrows, balloons, egg board and counter.</summary>
internal static class PosterGame
{
    private const int PictureWidth = 1140;
    private const int PictureHeight = 690;

    /// <summary>Splats are drawn into the picture far above the island, where no other camera looks.</summary>
    private static Vec3 Darkroom => new(0, 200, 0);

    public static GardensPoster AddTo(Floor wing)
    {
        var easel = wing.Prop("Poster");
        var poster = easel.Add<GardensPoster>(it =>
        {
            (it.m_StaticObject, it.m_ObjectDestination) = (easel.Get<StaticObject>(), easel["Wings"]);
            it.m_DropCollider = easel.AddBodies(PhysicsBodyType.Others, "Landing")[0];
            it.m_SwitchSound = CastleSounds.DrawerOpen;
            it.m_ConfettiParticles = easel["Confetti"].Confetti(70, Hues.Party).Within(2.5, 0.3).Waiting();
            it.m_EggManager = easel.Add<SuperEggManager>();
            it.m_PosterProgress = AddEggBoard(wing.Prop("EggBoard"));
            it.m_BalloonsManager = AddBalloons(easel.Part("Balloons"));
        });
        easel.AddHolder<GardensPosterSH>(holder => holder.m_Poster = poster, SuperEggs.Only, [easel["Spot"]]);
        AddPicture(easel, poster);
        PosterScenes.AddTo(easel, poster);
        poster.m_Gun = PaintGun.AddTo(wing, easel, poster);

        wing.Prop("PosterBack").AddButton<GardensPosterButton>(it => (it.m_Poster, it.m_Direction) = (poster, -1));
        wing.Prop("PosterOn").AddButton<GardensPosterButton>(it => (it.m_Poster, it.m_Direction) = (poster, 1));
        AddCounter(wing);
        easel.Answers(new MotionClip("Rock", 0.9f).Wobble("", 2), PickSounds.Wood).LetsScroll();
        return poster;
    }

    /// <summary>A push button with the pictures "Up" and "Down".</summary>
    public static void AddButton<T>(this Thing button, Action<T> setUp)
        where T : PushUpInsideDoubleImageButton, new() =>
        button
            .Touchable()
            .Add<T>(it =>
            {
                (it.m_IdleTransform, it.m_PressedTransform) = (button["Up"], button["Down"]);
                setUp(it);
            });

    private static void AddPicture(Prop easel, GardensPoster poster)
    {
        var area = easel.Art["Picture"].Bounds;
        var (fine, coarse) = (
            new TargetTexture(PictureWidth, PictureHeight),
            new TargetTexture(PictureWidth / 2, PictureHeight / 2)
        );
        var darkroom = new Node("Darkroom", easel) { LocalPosition = Darkroom };
        var camera = new Node("Camera", darkroom) { LocalPosition = Vec3.Back }.Add<Camera>(it =>
            (it.Target, it.Background, it.Size, it.FixedAspect, it.Order) = (
                fine,
                null,
                area.Height / 2,
                area.Width / area.Height,
                -1
            )
        );
        poster.m_Renderer = easel["Picture"]
            .Add<MeshView>(view => (view.Mesh, view.Material) = (Mesh.Grid(area), new() { Texture = fine }));
        poster.m_EdgePoint = easel["LowerLeft"];
        poster.m_GraphicsEdgePoint = new Node("Splats", darkroom) { LocalPosition = area.Min };
        poster.m_Color = Rgba.Clear;
        poster.m_Templates =
        [
            .. Enumerable.Range(1, 3).Select(i => new Template($"Splat{i}", () => Splat($"Splat{i}"))),
        ];
        camera.Node.Add<GardensPosterCameraFormatCheck>(check =>
        {
            (check.m_OriginalTexture, check.m_SecondaryTexture, check.m_Camera) = (fine, coarse, camera);
            (check.m_Renderer2, check.m_Material2) = (poster.m_Renderer, new() { Texture = coarse });
            check.m_Particles = easel["Shot"].Then("Trail");
            check.m_Particles.Emits(Bits.Dot).Stream(90).Outwards((0.3, 1)).Living(0.2).Sized((0.12, 0.25));
        });
    }

    /// <summary>It lasts a moment; the picture keeps what it has seen.</summary>
    private static Node Splat(string name)
    {
        var splat = new Node(name);
        splat.Emits(PaintToys.Sheet[name].Sprite).Burst(1).Living(0.1).Sized((1, 1.35)).Solid();
        splat.Add<DestroyAfterDelay>(end => end.m_Delay = 0.3f);
        return splat;
    }

    private static GardensPosterProgress AddEggBoard(Prop board)
    {
        var score = board.Add<GardensPosterProgress>(progress =>
        {
            progress.m_EggObjects = [.. board.All("Egg")];
            progress.m_EggColors = progress.m_EggObjects.ConvertAll(_ => Rgba.Clear);
        });
        board.Answers(new MotionClip("Rock", 0.9f).Wobble("", 7), PickSounds.Wood).LetsScroll();
        return score;
    }

    private static GardensPosterBalloonsManager AddBalloons(Thing zone) =>
        zone.Add<GardensPosterBalloonsManager>(manager =>
        {
            (manager.m_LeftTop, manager.m_RightBottom) = (zone["LeftTop"], zone["RightBottom"]);
            (manager.m_SpawnPosition, manager.m_Bloon) = (zone.All("Start"), new Template("PosterBalloon", Balloon));
        });

    private static Node Balloon()
    {
        var root = new Node("PosterBalloon") { Layer = GameLayers.PosterCollider };
        var balloon = Thing.On(root, PaintToys.Sheet["PosterBalloon"]);
        var pop = new MotionClip("Pop", 0.3f)
            .Ending(ClipEnd.Hold)
            .Hide("Whole", from: 0.3)
            .Show("Burst", from: 0.3)
            .Event(0.3, nameof(PosterTally.Score));
        var graph = new StateGraph()
            .State(new MotionClip("Float", 1.8f).Looping().Sway("Whole", 7))
            .While(GardensPosterBalloon.PopParameter, pop);
        root.Add<CircleCollider>(skin => skin.Radius = 0.55f);
        root.Add<PosterTally>();
        root.Add<GardensPosterBalloon>(it =>
        {
            (it.m_LeftTop, it.m_RightBottom) = (balloon["LeftTop"], balloon["RightBottom"]);
            (it.m_ColorPart, it.m_Colors, it.m_Anim) = (balloon.Picture("Rubber"), Pigments.All, root.Follows(graph));
        });
        return root;
    }

    private static void AddCounter(Floor wing)
    {
        var counter = wing.Prop("GoalCounter");
        var cards = counter.Part("Cards");
        var table = counter.Add<GardensPosterNumberTable>(it =>
        {
            (it.m_LeftNumbers, it.m_LeftParticles) = (cards.All("Card"), counter["Glitter"]);
            it.m_LeftAnimation = cards.TwoWay(new MotionClip("Flip", 0.3f).ScaleY("", 1, 0.05, 1));
        });
        counter.Answers(new MotionClip("Ring", 0.8f).Wobble("Bell", 28), RovidavSounds.BellRing).Add<PosterTally>();

        var cheer = counter["Star"].CanPlay(new MotionClip("Cheer", 0.7f).Turn("", 0, 360).Scale("", 1, 1.4, 1));
        table.m_Creator = wing.Prop("PosterCeremony").PresentsCups(table, cheer, cheer);
    }
}
