namespace Marrowvale.Game.Tests.Characters;

public sealed class FittingTests : IDisposable
{
    private readonly Sandbox _island = new(_ => Sandbox.AddToy("Thing"));
    private readonly Node _wearer;
    private readonly Node _head;
    private int _things;

    public FittingTests()
    {
        _wearer = Sandbox.AddProp("Bust%1", _island.Root, new(3, -3.5f));
        _head = new Node("Head", _wearer) { LocalPosition = new(0, 2), LocalAngles = new(0, 0, 20) };
        _ = new Node("Plinth", _wearer);
    }

    public void Dispose() => _island.Dispose();

    [Theory]
    [InlineData("Hat21Left", "Hat21Right", 1.5f, 1.5f)]
    [InlineData("Hat21Top", "Hat21Down", 5, 2)]
    [InlineData("Hat22Left", "Hat22Right", 0.1f, 0.5f)]
    public void A_hat_is_turned_and_scaled_onto_a_pair_of_markers(string a, string b, float span, float scale)
    {
        var trigger = Trigger<HatTrigger>();
        var first = Mark(_head, $"{a}Marker", 0.2f, 1);
        var second = Mark(_head, $"{b}Marker", 0.2f, 1 + span);
        var hat = Thing<HatMount>(it =>
        {
            it.m_MinScale = 0.5f;
            it.m_MaxScale = 2;
        });
        var left = Mark(hat.Node, $"M{a}Trans", 0, 0.3f);
        var right = Mark(hat.Node, $"M{b}Trans", 1, 0.3f);

        trigger.FastMount(hat);

        Assert.Equal(scale, trigger.Node.LocalScale.X, 0.001f);
        Assert.Equal(90, trigger.Node.LocalAngles.Z, 0.01f);
        Near.Equal((first.Position + second.Position) / 2, (left.Position + right.Position) / 2);
        Assert.Equal((_wearer, 0, 20f), (_head.Parent, _head.SiblingIndex, MathF.Round(_head.LocalAngles.Z)));

        trigger.UnMountForcedAll();
        Assert.Equal((Vec3.Up, Vec3.One), (trigger.Node.LocalPosition, trigger.Node.LocalScale));
    }

    [Fact]
    public void A_hat_without_the_heads_points_is_refused_and_so_is_a_mount_of_the_wearer_itself()
    {
        var hat = Thing<HatMount>();
        Mark(hat.Node, "MHat11Trans", 0, 0);
        var head = Trigger<HatTrigger>();
        var neck = Trigger<CharacterNeckleTrigger>();
        Assert.False(head.CanMount(hat));

        Mark(_head, "Hat11Marker", 0, 1);
        Assert.True(head.CanMount(hat));
        Assert.False(neck.CanMount(hat));
        Assert.False(neck.CanMount(_wearer.Add<NeckleMount>()));
        Assert.False(neck.CanMount(null));
    }

    [Theory]
    [InlineData(0.5f, 1, 0.5f)]
    [InlineData(0.2f, 1, 0.5f)]
    [InlineData(3, 1.1f, 2.2f)]
    public void Glasses_are_scaled_to_the_eyes_within_their_limits(float span, float factor, float scale)
    {
        var face = Trigger<CharacterFaceTrigger>();
        face.SetMulScale(factor);
        var left = Mark(_head, "Left", 0, 0.4f).Add(() => new EyesMarker { Name = EyesMarkerType.Left });
        var right = Mark(_head, "Right", span, 0.4f).Add(() => new EyesMarker { Name = EyesMarkerType.Right });
        var glasses = Thing<FaceMount>(it =>
        {
            it.m_MinScale = 0.5f;
            it.m_MaxScale = 2;
        });
        glasses.m_Left = Mark(glasses.Node, "Left", 1, 1);
        glasses.m_Right = Mark(glasses.Node, "Right", 2, 1);

        face.FastMount(glasses);

        Assert.Equal(scale, face.Node.LocalScale.X, 0.001f);
        Near.Equal(left.Node.Position + right.Node.Position, glasses.m_Left.Position + glasses.m_Right.Position);
    }

    [Theory]
    [InlineData(1.5f, 1.2f)]
    [InlineData(0.9f, 0.9f)]
    [InlineData(0.5f, 0.8f)]
    public void A_moustache_stretches_only_a_little(float span, float scale)
    {
        var mouth = Trigger<CharacterMouthTrigger>();
        Mark(_head, "Left", 0, 0).Add<MouthMarker>();
        Mark(_head, "Right", span, 0).Add(() => new MouthMarker { Name = MouthMarkerType.Right });
        var hair = Thing<MouthMount>();
        hair.m_Left = Mark(hair.Node, "Left", 0, 0);
        hair.m_Right = Mark(hair.Node, "Right", 1, 0);

        mouth.FastMount(hair);

        Assert.Equal(scale, mouth.Node.LocalScale.X, 0.001f);
    }

    [Theory]
    [InlineData(false, false, false, 0, 1)]
    [InlineData(true, false, false, 0, 1)]
    [InlineData(true, true, false, 0, -1)]
    [InlineData(true, false, false, 30, -1)]
    [InlineData(false, false, true, 30, -1)]
    [InlineData(true, true, true, 0, 1)]
    public void A_held_thing_is_mirrored_around_its_grip(bool rightHand, bool flip, bool initial, float lean, int side)
    {
        var hand = Trigger<CharacterTriggerHand>();
        hand.m_RightHand = rightHand;
        var thing = Thing<ArmsUpMount>(it =>
        {
            it.m_Flip = flip;
            it.m_InitialFlip = initial;
        });
        var grip = Mark(thing.Node, CharacterTriggerHand.Mark, 0.3f, -0.5f);
        grip.LocalAngles = new(0, 0, lean);

        hand.FastMount(thing);

        Assert.Equal(side, thing.Node.LocalScale.X);
        Near.Equal(hand.Node.Position + new Vec3(0, 0, -0.2f), grip.Position);
        Assert.Equal(PlacementStates.IdleAfterMount, Sandbox.StateOf(thing.Node));
    }

    [Fact]
    public void A_thing_that_refuses_the_nearest_trigger_goes_on_to_the_next()
    {
        var near = Trigger<CharacterLegTrigger>();
        var far = Trigger<CharacterLegTrigger>();
        far.Node.Position += Vec3.Right * 0.3f;
        far.m_LegWidth = 1.4f;
        var band = Thing<ChoosyBand>();
        Sandbox.AddBody(band.Node, PhysicsBodyType.Mount, 1.5f);
        band.Refuses = near;
        _island.Step(2);

        _island.Carry(band.Node, near.Node.Position.XY + Vec2.Left * 0.3f);
        _island.FingerUp();
        _island.Run(1);

        Assert.Equal((near, far, 1.4f, 1), (band.Declined, band.GetTrigger(), band.Width, band.Arrivals));

        far.FastMount(Thing<ChoosyBand>());
        _island.Run(2);

        Assert.Equal((1f, false), (band.Width, band.IsMounted()));
        Assert.Equal(PlacementStates.IdleGround, Sandbox.StateOf(band.Node));
        Assert.Equal(0, ((ChoosyBand)far.GetMounted()!).Arrivals);
    }

    private static Node Mark(Node parent, string name, float x, float y) =>
        new(name, parent) { LocalPosition = new(x, y) };

    private T Trigger<T>()
        where T : CharacterTrigger, new()
    {
        var node = Mark(_head, typeof(T).Name, 0, 1);
        Sandbox.AddBody(node, PhysicsBodyType.MountHolder);
        return node.Add<T>();
    }

    private T Thing<T>(Action<T>? setUp = null)
        where T : Mount, new() => _island.Put($"Thing%{++_things}", new(-2 * _things, -3.5f)).Add(setUp);

    private sealed class ChoosyBand : LegMount
    {
        public CharacterTrigger? Refuses { get; set; }
        public CharacterTrigger? Declined { get; private set; }
        public float Width { get; private set; }
        public int Arrivals { get; private set; }

        public override bool CanBeMounted(CharacterTrigger ct) => ct != Refuses;

        public override void MountImpossible(CharacterTrigger ct) => Declined = ct;

        public override void SetWidth(float width) => Width = width;

        public override void PlayEffects(CharacterTrigger trigger) => Arrivals++;
    }
}
