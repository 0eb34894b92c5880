using Marrowvale.Game.Kits;

namespace Marrowvale.Game.Tests.Objects;

/// <summary>Components that wait for an island or a kit to use them.</summary>
public sealed class SparePartTests : IDisposable
{
    private readonly Sandbox _island = new();

    public void Dispose() => _island.Dispose();

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_snowman_melts_out_of_reach_and_splashes_unless_a_save_cuts_in(bool saved)
    {
        var (snowman, tub, splashes) = (_island.Put("Ball%1", Vec3.Zero), new Node("Tub", Sandbox.Things), 0);
        snowman
            .Get<BehaviourModelBase>()!
            .CreatePlacementModel(
                PlacementStates.SnowmanShrinkDestroy,
                parameters: new SnowmanMoveShrinkDestroyPlacementModelParams(
                    tub,
                    Vec3.Zero,
                    Vec3.Zero,
                    new(0.5f, 0.25f, 1),
                    () => splashes++,
                    1,
                    0.5f
                )
            );
        _island.Run(1);
        Assert.Same(tub, snowman.Parent);
        Assert.InRange(snowman.LocalScale.Y, 0.3f, 0.9f);
        Assert.Empty(PhysicsBroadphase.Instance.Ray(snowman.Position.XY, PhysicsBodyType.Click));

        if (saved)
        {
            Sandbox.Save();
        }
        _island.Run(1);
        Assert.Equal((true, saved ? 0 : 1), (snowman == null, splashes));
    }

    [Fact]
    public void The_shipyards_board_counts_ships_and_is_full_with_the_seventh()
    {
        var ships = RegisterManager.Instance.Node.Add<ShipRegistrator>();
        var sign = new Node("Board");
        var full = sign.Add<OptiTwoStateAnimation>(it => it.m_Animation = sign.CanPlay(new MotionClip("Full", 0.2f)));
        var board = sign.Add<ShipLimitBoard>(it =>
            (it.m_ActiveNumbers, it.m_NonActiveNumbers, it.m_Animation) = (Nodes(7), Nodes(7), full)
        );
        _island.Step();

        Array.ForEach(Nodes(7), ship => ships.Register(ship.HashKey(), ship));
        Assert.True(full.GetLastState());
        ships.Unregister(ships.GetObjects().Keys.First());
        _island.Run(0.5f);

        Assert.False(full.GetLastState());
        Assert.Equal(
            (6, 1),
            (board.m_ActiveNumbers.Count(it => it.IsActive), board.m_NonActiveNumbers.Count(it => it.IsActive))
        );
    }

    [Fact]
    public void Bones_are_pinned_after_the_clips_and_keep_their_layer()
    {
        var bones = Nodes(5);
        (bones[0].LocalPosition, bones[2].LocalPosition, bones[3].LocalPosition) = (
            new(1, 2, 3),
            new(3, 4, 7),
            new(0, 0, 9)
        );
        var rig = new Node();
        rig.Add<CharacterRetransform>(it => (it.m_Spine1, it.m_ArmL) = (bones[0], bones[1]));
        rig.Add<CharacterJointRetransform>(it => (it.m_Transform, it.m_Length) = (bones[2], 10));
        rig.Add<CharacterPositionRetransform>(it => (it.m_Cur, it.m_Target) = (bones[3], bones[0]));
        _island.Step(2);

        Near.Equal(new(1.6f, 2, 3), bones[1].Position);
        Near.Equal(new(6, 8, 7), bones[2].Position);
        Near.Equal(new(1, 2, 9), bones[3].Position);
    }

    [Fact]
    public void A_hanging_piece_waits_out_its_pause_and_then_turns_along_its_line()
    {
        var (piece, from, to) = (new Node(), new Node { Position = new(1, 1) }, new Node { Position = new(3, 1) });
        piece
            .Add<TwoTransformsRotator>(it =>
                (it.m_From, it.m_To, it.m_AngleSpeed, it.m_UseToPosition) = (from, to, 900, true)
            )
            .SetTimePause(0.5f);
        _island.Run(0.4f);
        Near.Equal(Vec3.Zero, piece.Position);

        _island.Run(0.5f);
        Near.Equal(new(4, 1, 0), piece.ToWorld(Vec3.Down));
    }

    [Fact]
    public void A_bottom_that_changes_shape_spans_its_markers_and_its_pivot()
    {
        var bottom = new Node().Add<DynamicObjectBottom>(it => it.m_Border = 0.5f);
        Assert.Equal(1, bottom.GetWidth(ObjectBottomType.Body));

        bottom.SetTransforms([new Node { Position = new(2, 5) }, new Node { Position = new(4, 0) }]);
        Assert.Equal((5, 2), (bottom.GetWidth(ObjectBottomType.Body), bottom.GetOffset(ObjectBottomType.Body).X));
    }

    [Fact]
    public void A_swings_seat_holds_both_its_ropes_while_it_is_pressed()
    {
        var ropes = Array.ConvertAll(Nodes(2), end => end.Add<VerletController>(it => it.m_A = end.Add<VerletAtom>()));
        var seat = new Node().Add<MultipleVerletInteractableObject>(it => it.m_Controller = ropes);

        seat.ActionDown(Vec3.Zero, 0);
        Assert.All(ropes, rope => Assert.True(rope.m_A.Stable && rope.m_Position));
        seat.ActionUp(Vec3.Zero);
        Assert.All(ropes, rope => Assert.False(rope.m_A.Stable || rope.m_Position));
    }

    [Fact]
    public void A_marked_holder_wants_its_mark()
    {
        var holder = Sandbox
            .AddProp("Peg%1", Sandbox.Things)
            .Add<TransformMustSnapperHolder>(it => it.m_SnapTransformName = "Inside");
        Assert.True(holder.CanSnapOnlyObjectTest(_island.Put("Box%1", Vec3.Zero).Add<BucketSnapper>()));
        Assert.False(holder.CanSnapOnlyObjectTest(_island.Put("Ball%1", Vec3.Zero).Add<BucketSnapper>()));
    }

    [Fact]
    public void A_long_button_is_found_where_it_has_moved_to()
    {
        var button = new Node("Button");
        var body = button.Add<PhysicsButtonCapsule>(it =>
            (it.m_AObject, it.m_BObject, it.m_Radius, it.m_BodyType) = (
                button,
                new("B", button) { LocalPosition = Vec3.Right },
                0.3f,
                PhysicsBodyType.Click
            )
        );
        _island.Step();
        button.Position = new(5, 2);

        _island.FingerDown(Sandbox.OnScreen(new(6, 2)));
        Assert.Equal([body], PhysicsBroadphase.Instance.Ray(new(6, 2), PhysicsBodyType.Click));
    }

    [Fact]
    public void A_tab_lifts_its_icon_only_while_it_is_selected()
    {
        var parts = Nodes(3);
        var tab = new Node().Add<UniversalSelectorViewButton>(it =>
            (it.m_Selected, it.m_NotSelected, it.m_Icon, it.m_SelectedIconDisplace) = (
                parts[0],
                parts[1],
                parts[2],
                Vec3.Up
            )
        );
        _island.Step();
        Assert.Equal((false, true, Vec3.Zero), Look());

        tab.SetSelected(true);
        Assert.Equal((true, false, Vec3.Up), Look());

        (bool, bool, Vec3) Look() => (parts[0].IsActive, parts[1].IsActive, parts[2].LocalPosition);
    }

    [Fact]
    public void A_snowmans_face_takes_only_glasses_and_goes_back_to_its_place()
    {
        var face = new Node { LocalPosition = Vec3.Up }.Add<SnowmanFaceTrigger>();
        var glasses = new Node().Add<FaceMount>();
        face.Node.LocalPosition = Vec3.Zero;
        face.MountSilent(glasses);

        Assert.Equal(
            (true, false, Vec3.Up),
            (face.CanMount(glasses), face.CanMount(new Node().Add<AnimatingMount>()), face.Node.LocalPosition)
        );
    }

    [Fact]
    public void A_dump_writes_the_texture_as_a_picture_file()
    {
        var path = Path.Combine(_island.DataFolder, "dump.png");
        new Node().Add<RenderTextureDump>(it => (it.m_Texture, it.m_Path) = (new(4, 2), path)).Dump();

        Assert.Equal("PNG"u8.ToArray(), File.ReadAllBytes(path)[1..4]);
    }

    private static Node[] Nodes(int count) => [.. Enumerable.Range(0, count).Select(_ => new Node())];
}
