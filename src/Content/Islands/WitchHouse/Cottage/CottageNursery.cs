/*
 * Furnishes the nursery with its clouds, cradle, toy chest, mobile and hanging bed. Furnish does
 * the simple pieces itself and leaves the bed to AddHangingBed, which hangs it on two ropes and
 * then builds on what that returns: the rope ends steer the bed, and the grip takes its touches
 * and sounds. AddShadow comes after that and ties the blot below to the bed's middle.
 */
using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The nursery under the eaves: the baby with its cradle and mobile, and a bed that swings on two ropes.</summary>
internal static class CottageNursery
{
    private const int Danglers = 5;
    private const float MobileRadius = 1.04f;

    public static void Furnish(Floor room)
    {
        Array.ForEach(room.All("Puff"), puff => puff.Add<FaderCloud>());
        room.Put(CottageToys.Cradle, at: "CradleSpot");
        room.ToyChest(at: "ChestSpot");
        AddHangingBed(room.Prop("HangingBed"));

        var sheet = CottageWing.Sheet("Nursery");
        // Numbering starts at 1, so the sheet must hold dangler1 to dangler5. Raising Danglers
        // calls for another drawing.
        ArtPart[] toys = [.. Enumerable.Range(1, Danglers).Select(i => sheet[$"dangler{i}"])];
        var frame = room.Prop("Mobile").Touchable();
        var (mobile, _) = frame.AddCarousel<BabyBedToys>(toys, MobileRadius);
        mobile.m_Sound = VikingSounds.WoodSpin;
        frame.Answers(new MotionClip("Bob", 0.6f).MoveY("Hub", 0, 0.12, -0.05, 0), PickSounds.Shaker);
    }

    private static void AddHangingBed(Prop frame)
    {
        var bed = frame.Part("Bed");
        bed.AddBed<SnapperHolderAnimation>(Poses.Lay);
        frame.Part("Blanket").HoldsAnything(widest: 1.7f).SnapsWith(DropSounds.Clothes);
        // The ropes come before HangBedTranform and the click bodies, which need the two ends and
        // the grip.
        var (left, right, grip) = frame.HangsOnTwoRopes(Rgba.Hex("#f2cc94"), Rgba.Hex("#a8702a"));
        bed.Add(() =>
            new HangBedTranform
            {
                m_A = left,
                m_B = right,
                m_C = frame["Up"],
            }
        );

        // A sleeper takes the touches on pillow and blanket, but a small one leaves some of the quilt to touch.
        (string On, string Shape)[] shapes =
        [
            ("Touch", "Touch"),
            ("Empty", "Empty/Linen"),
            ("Occupied", "Occupied/Quilt"),
        ];
        // Each pair names the node that carries the body and the drawing that gives its outline.
        // They differ on purpose: the "Occupied" node takes only the quilt's outline, which leaves
        // the pillow out.
        foreach (var (on, shape) in shapes)
        {
            var body = Bodies.Shaped(bed[on], bed.Art[shape], PhysicsBodyType.Click, grip);
            // Only this body moves, and only in depth, to that of the spot where the sleeper lies;
            // X and Y stay as drawn.
            if (on == "Occupied")
            {
                body.Node.Position = body.Node.Position.WithZ(bed["Spot"].Position.Z);
            }
            body.Node.Add(() => new UpdateColliderWhenVisible { m_Body = body });
        }
        grip.Add(() => new AudioOnDown { m_RandomSoundFromArray = [ForestSounds.Floor2.BedSelect] });
        grip.Add(() => new AudioOnUp { m_Sound = ForestSounds.Floor2.BedRelease });
        AddShadow(frame, bed["Middle"]);
        // HangBedRopes looks up the rope system on the frame, so the frame must already carry one
        // by now.
        frame
            .Touchable("LeftRope")
            .Touchable("RightRope")
            .SoundsOnTouch(PickSounds.Wood)
            .LetsScroll()
            .Add(() => new HangBedRopes { m_System = frame.Get<StaticVerletSystem>() });
    }

    private static void AddShadow(Prop frame, Node bed)
    {
        // The blot's sprite is removed before a mesh of the same drawing takes its place on the
        // node, or the shadow would be drawn twice. The mesh gets a new Material of its own, so
        // changes to its alpha stay with this shadow.
        var blot = frame["Blot"];
        blot.Get<SpriteView>()!.DestroyNow();
        frame.Add(() =>
            new HangBedShadow
            {
                m_ShadowTransform = frame["Shadow"],
                m_ShadowOrentTransform = frame["Size"],
                m_BedOrentTransform = bed,
                m_Renderer = blot.Add(() => new MeshView { Mesh = frame.Art["Blot"].ToMesh(), Material = new() }),
                m_Distance = 1.1f,
                m_MinScale = 0.4f,
                m_MaxScale = 1,
                m_MinAlpha = 0.03f,
                m_MaxAlpha = 0.2f,
            }
        );
    }
}
