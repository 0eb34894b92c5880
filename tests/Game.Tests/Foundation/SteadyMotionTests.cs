/*
 * Checks that motions advance in proportion to time, that a hidden tween ends where its companion
 * component decides, and that helper components hand their settings on. The motions sit in a table
 * of start and read functions, and one theory runs through the table by name. All tests share a
 * node called Prop, placed under a parent away from the origin so that world and local values
 * differ. The last test compares a looping prop with its copy.
 */
using static Marrowvale.Game.Foundation.UITweener;

namespace Marrowvale.Game.Tests.Foundation;

public sealed class SteadyMotionTests : IDisposable
{
    // Each starts a one-second motion from 0 to 1 under a parent at (10, 10), and says how to read how far it is.
    private static readonly Dictionary<string, (Action<Node> Start, Func<Node, float> Read)> Motions = new()
    {
        ["world position"] = (
            n => TweenPosition.Begin(n, 1, Vec3.Up, Vec3.Zero, null, Method.Linear, TweenPositionType.Global),
            n => n.Position.Y
        ),
        ["world x"] = (n => TweenPositionX.Begin(n, 1, 0, 1, false, Method.Linear, null), n => n.Position.X),
        ["fall that only keeps time"] = (
            n => TweenPositionY.Begin(n, 1, 0, 9, 0, false, Method.Linear, null, null, 0),
            n => n.Get<TweenPositionY>()!.tweenFactor + n.LocalPosition.Y
        ),
        ["rotation"] = (n => TweenLocalRotation.Begin(n, 1, Vec3.Forward * 90), n => n.LocalAngles.Z / 90),
        ["scale"] = (n => TweenLocalScale.Begin(n, 1, Vec3.One * 2), n => n.LocalScale.X - 1),
        ["material colour"] = (n => TweenMaterialColor.Begin(n, 1, Rgba.Black), n => 1 - MaterialOf(n).Colour.R),
        ["vector colour"] = (n => TweenSVGColor.Begin(n, 1, Rgba.Black), n => 1 - MaterialOf(n).Colour.R),
        ["fill"] = (n => TweenSpriteFill.Begin(n, 1, 0, 1, null), n => MaterialOf(n).GetNumber("_Alpha")),
        ["images"] = (
            n =>
                TweenUIArrayColor.Begin(
                    n.Add(() => new TweenUIArrayColor { mImage = [n.Add<UiImage>(), null] }).Node,
                    1,
                    Rgba.Clear
                ),
            n => 1 - n.Get<UiImage>()!.Alpha
        ),
        ["texture offset"] = (n => n.Add(() => new TweenUVOffset { to = Vec2.Up }), n => MaterialOf(n).TextureOffset.Y),
        ["spin"] = (n => n.Add<Rotate>(), n => n.Angles.Y / 50),
        ["wheel"] = (n => n.Add(() => new RotatingElement { m_Speed = 90 }), n => n.LocalAngles.Z / 90),
    };

    private readonly TestWorld _world = new();
    /// <summary>
    /// The parent's (10, 10) exposes a tween that writes local values where world values are meant,
    /// or the reverse.
    /// </summary>
    private readonly Node _node = new("Prop", new Node("Room") { Position = new(10, 10) });

    /// <summary>
    /// The material motions read OwnMaterial from this view, so it must exist before any of them
    /// starts.
    /// </summary>
    public SteadyMotionTests() => _node.Add<MeshView>();

    /// <summary>
    /// Only the names go to the theory; the test looks the delegates up again by key, so a new
    /// table entry becomes a new case by itself.
    /// </summary>
    public static TheoryData<string> Names => [.. Motions.Keys];

    public void Dispose() => _world.Dispose();

    private static Material MaterialOf(Node node) => node.Get<MeshView>()!.OwnMaterial;

    [Theory]
    [MemberData(nameof(Names))]
    public void A_quarter_of_the_time_covers_a_quarter_of_the_way(string motion)
    {
        Motions[motion].Start(_node);
        _world.Run(0.25f);
        Assert.Equal(0.25f, Motions[motion].Read(_node), 0.02f);
    }

    [Theory]
    [InlineData(typeof(ResetTween), 0)]
    [InlineData(typeof(MoveToTweenEndOnDisable), 1)]
    public void A_tween_hidden_half_way_comes_back_at_the_end_that_its_companion_chooses(Type companion, float x)
    {
        _node.Add(companion);
        TweenLocalPosition.Begin(_node, 1, Vec3.Zero, Vec3.Right);
        _world.Run(0.5f);
        // Hidden at about 0.5, so neither expected value can be the place where the tween merely
        // stopped.
        _node.SetActive(false);
        _node.SetActive(true);
        // ResetTween brings it back at the start, 0, and MoveToTweenEndOnDisable at the end, 1.
        // The comparison is exact, as no time passes after the node is shown.
        Assert.Equal(x, _node.LocalPosition.X);
    }

    [Fact]
    public void Helpers_pass_their_settings_on_to_materials_texts_and_children()
    {
        var image = new Node().Add<UiImage>();
        var child = new Node("Child", _node);
        var label = child.Add<WorldText>();
        _node.Add(() => new UpdateMaskRect { m_Renderer = label, m_Offset = new(1, 2, 3, 4) });
        _node.Add(() =>
            new SetMaterialPositionToTransform
            {
                m_Image = image,
                m_Material = new(),
                m_Transform = child,
                m_Property = "_At",
            }
        );
        _node.Add<SetRenderQueue>();
        _node.Add<AddComponent>();
        _node.Add(() => new PlayChangeText { m_Target = child }).SetText("Hello");
        _world.Step();
        // Child and Prop both stand at world (10, 10). The mask offset is subtracted from that in
        // x and y, 10 - 1 = 9 and 10 - 2 = 8, while 3 and 4 pass through unchanged.
        Assert.Equal(
            (new Vec4(9, 8, 3, 4), new Vec4(10, 10, 0, 0)),
            (label.OwnMaterial.GetVector("_Rect"), image.Material!.GetVector("_At"))
        );
        // The queue and text are set through components on Prop but read from the child's label,
        // so they must have reached down the hierarchy.
        Assert.Equal((2002, "Hello", true), (label.OwnMaterial.Queue, label.Text, child.Has<UiRect>()));
    }

    [Fact]
    public void Copies_of_a_prop_start_out_of_step()
    {
        var player = _node.CanPlay(new MotionClip("Sway", 2).Looping());
        _node.Add(() => new RandomAnimationTimeAndSpeed { m_Animation = player, m_AnimationName = "Sway" });
        _node.Add<EnableAnimatorWithRandomDelay>();
        var twin = _node.Copy().Get<ClipPlayer>()!;
        // The copy is taken before any step, so the two must already differ in clip time and not
        // just in when they begin.
        Assert.NotEqual(player["Sway"]!.Time, twin["Sway"]!.Time);
        Assert.False(player.IsAnyPlaying);
        // Nothing plays at first because of the random delay; 1.6 s is long enough for both delays
        // to have ended.
        _world.Run(1.6f);
        Assert.True(player.IsAnyPlaying && twin.IsAnyPlaying);
    }
}
