/*
 * Builds one component at a time on plain nodes, gives it just the fields and neighbours it needs,
 * and checks the visible result. The test framework makes a new instance for each case, so every
 * case has its own island, which Dispose takes down. Components that work over time are stepped or
 * run before the check, while those that answer a call are checked right after it. Nodes supplies
 * blank nodes where a component wants several.
 */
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
        var snowman = _island.Put("Ball%1", Vec3.Zero);
        var tub = new Node("Tub", Sandbox.Things);
        var splashes = 0;
        // The splash callback only counts, so the end of the test can tell a melt that ran its
        // course from one that was cut short.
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
        // Half way through, Y lies between the starting 1 and the 0.25 passed in; the wide range
        // leaves the exact curve free.
        Assert.InRange(snowman.LocalScale.Y, 0.3f, 0.9f);
        // The snowman still exists here but can't be clicked any more.
        Assert.Empty(PhysicsBroadphase.Instance.Ray(snowman.Position.XY, PhysicsBodyType.Click));

        // Saving in the middle of the melt ends it without the callback: the snowman is gone
        // either way, but splashes stays 0.
        if (saved)
        {
            Sandbox.Save();
        }
        _island.Run(1);
        // The variable still holds a reference, so the comparison with null is true only through
        // Node's own equality, which treats a destroyed node as null.
        Assert.Equal((true, saved ? 0 : 1), (snowman == null, splashes));
    }

    [Fact]
    public void The_shipyards_board_counts_ships_and_is_full_with_the_seventh()
    {
        var ships = RegisterManager.Instance.Node.Add<ShipRegistrator>();
        var sign = new Node("Board");
        var full = sign.Add(() =>
            new OptiTwoStateAnimation { m_Animation = sign.CanPlay(new MotionClip("Full", 0.2f)) }
        );
        var board = sign.Add(() =>
            new ShipLimitBoard
            {
                m_ActiveNumbers = Nodes(7),
                m_NonActiveNumbers = Nodes(7),
                m_Animation = full,
            }
        );
        // The board and its animation get a step before the first ship is registered.
        _island.Step();

        Array.ForEach(Nodes(7), ship => ships.Register(ship.HashKey(), ship));
        // The state flips with the seventh registration itself, before any time has run.
        Assert.True(full.GetLastState());
        ships.Unregister(ships.GetObjects().Keys.First());
        // Half a second outlasts the clip of 0.2, so the board has settled before its numbers are
        // counted: six ships show six active numbers and one non-active.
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
        bones[0].LocalPosition = new(1, 2, 3);
        bones[2].LocalPosition = new(3, 4, 7);
        bones[3].LocalPosition = new(0, 0, 9);
        var rig = new Node();
        rig.Add(() => new CharacterRetransform { m_Spine1 = bones[0], m_ArmL = bones[1] });
        rig.Add(() => new CharacterJointRetransform { m_Transform = bones[2], m_Length = 10 });
        rig.Add(() => new CharacterPositionRetransform { m_Cur = bones[3], m_Target = bones[0] });
        _island.Step(2);

        // The arm starts at the origin and ends 0.6 beside the spine's (1, 2, 3).
        Near.Equal(new(1.6f, 2, 3), bones[1].Position);
        // (3, 4) is 5 long, so a length of 10 doubles it to (6, 8); Z takes no part and stays 7.
        Near.Equal(new(6, 8, 7), bones[2].Position);
        // X and Y come from the target, Z stays the bone's own 9.
        Near.Equal(new(1, 2, 9), bones[3].Position);
    }

    [Fact]
    public void A_hanging_piece_waits_out_its_pause_and_then_turns_along_its_line()
    {
        var piece = new Node();
        var from = new Node { Position = new(1, 1) };
        var to = new Node { Position = new(3, 1) };
        piece
            .Add(() =>
                new TwoTransformsRotator
                {
                    m_From = from,
                    m_To = to,
                    m_AngleSpeed = 900,
                    m_UseToPosition = true,
                }
            )
            .SetTimePause(0.5f);
        // 0.4 seconds is still inside the pause of 0.5, so the piece has not even moved to its
        // place.
        _island.Run(0.4f);
        Near.Equal(Vec3.Zero, piece.Position);

        // About 0.4 seconds remain after the pause, and at 900 degrees a second that allows 360
        // degrees, enough for any turn.
        _island.Run(0.5f);
        // The piece stands at m_To, (3, 1), and its down side points along the line from (1, 1),
        // so one unit down is (4, 1).
        Near.Equal(new(4, 1, 0), piece.ToWorld(Vec3.Down));
    }

    [Fact]
    public void A_bottom_that_changes_shape_spans_its_markers_and_its_pivot()
    {
        var bottom = new Node().Add(() => new DynamicObjectBottom { m_Border = 0.5f });
        // Without markers only the border counts, 0.5 on both sides of the pivot.
        Assert.Equal(1, bottom.GetWidth(ObjectBottomType.Body));

        bottom.SetTransforms([new Node { Position = new(2, 5) }, new Node { Position = new(4, 0) }]);
        // The markers' X of 2 and 4 together with the pivot at 0 span 0 to 4. The border widens
        // that to 5, and the middle is at 2. Their Y has no effect.
        Assert.Equal((5, 2), (bottom.GetWidth(ObjectBottomType.Body), bottom.GetOffset(ObjectBottomType.Body).X));
    }

    [Fact]
    public void A_swings_seat_holds_both_its_ropes_while_it_is_pressed()
    {
        var ropes = Array.ConvertAll(
            Nodes(2),
            end => end.Add(() => new VerletController { m_A = end.Add<VerletAtom>() })
        );
        var seat = new Node().Add(() => new MultipleVerletInteractableObject { m_Controller = ropes });

        seat.ActionDown(Vec3.Zero, 0);
        // Pressing must set both flags on both ropes and releasing must clear them; a seat that
        // served only its first controller would fail here.
        Assert.All(ropes, rope => Assert.True(rope.m_A.Stable && rope.m_Position));
        seat.ActionUp(Vec3.Zero);
        Assert.All(ropes, rope => Assert.False(rope.m_A.Stable || rope.m_Position));
    }

    [Fact]
    public void A_marked_holder_wants_its_mark()
    {
        var holder = Sandbox
            .AddProp("Peg%1", Sandbox.Things)
            .Add(() => new TransformMustSnapperHolder { m_SnapTransformName = "Inside" });
        // Both things get the same BucketSnapper, so the answer can differ only by the thing
        // itself: the box passes for the mark and the ball does not.
        Assert.True(holder.CanSnapOnlyObjectTest(_island.Put("Box%1", Vec3.Zero).Add<BucketSnapper>()));
        Assert.False(holder.CanSnapOnlyObjectTest(_island.Put("Ball%1", Vec3.Zero).Add<BucketSnapper>()));
    }

    [Fact]
    public void A_long_button_is_found_where_it_has_moved_to()
    {
        var button = new Node("Button");
        var body = button.Add(() =>
            new PhysicsButtonCapsule
            {
                m_AObject = button,
                m_BObject = new("B", button) { LocalPosition = Vec3.Right },
                m_Radius = 0.3f,
                m_BodyType = PhysicsBodyType.Click,
            }
        );
        _island.Step();
        // The button moves after its body was registered and the test calls no refresh, so the
        // touch below has to bring the body up to date. (6, 2) is the capsule's far end: the new
        // place plus one unit to the right.
        button.Position = new(5, 2);

        _island.FingerDown(Sandbox.OnScreen(new(6, 2)));
        Assert.Equal([body], PhysicsBroadphase.Instance.Ray(new(6, 2), PhysicsBodyType.Click));
    }

    [Fact]
    public void A_tab_lifts_its_icon_only_while_it_is_selected()
    {
        var parts = Nodes(3);
        var tab = new Node().Add(() =>
            new UniversalSelectorViewButton
            {
                m_Selected = parts[0],
                m_NotSelected = parts[1],
                m_Icon = parts[2],
                m_SelectedIconDisplace = Vec3.Up,
            }
        );
        _island.Step();
        Assert.Equal((false, true, Vec3.Zero), Look());

        // The two views and the icon change within the call; no step is needed before looking
        // again.
        tab.SetSelected(true);
        Assert.Equal((true, false, Vec3.Up), Look());

        (bool, bool, Vec3) Look() => (parts[0].IsActive, parts[1].IsActive, parts[2].LocalPosition);
    }

    [Fact]
    public void A_snowmans_face_takes_only_glasses_and_goes_back_to_its_place()
    {
        // The trigger is added while its node stands at Up and must remember that place, because
        // the node is moved before the mount brings it back.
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
        new Node().Add(() => new RenderTextureDump { m_Texture = new(4, 2), m_Path = path }).Dump();

        // A PNG file starts with the byte 0x89 and then these three letters, so the range skips
        // the first byte.
        Assert.Equal("PNG"u8.ToArray(), File.ReadAllBytes(path)[1..4]);
    }

    private static Node[] Nodes(int count) => [.. Enumerable.Range(0, count).Select(_ => new Node())];
}
