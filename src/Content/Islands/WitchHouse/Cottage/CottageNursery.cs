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
        var (left, right, grip) = frame.HangsOnTwoRopes(Rgba.Hex("#f2cc94"), Rgba.Hex("#a8702a"));
        bed.Add<HangBedTranform>(it => (it.m_A, it.m_B, it.m_C) = (left, right, frame["Up"]));

        // Where pillow and blanket are, a sleeper takes the touches, but a small one is not under all of it.
        (string On, string Shape)[] shapes =
        [
            ("Touch", "Touch"),
            ("Empty", "Empty/Linen"),
            ("Occupied", "Occupied/Quilt"),
        ];
        foreach (var (on, shape) in shapes)
        {
            var body = Bodies.Shaped(bed[on], bed.Art[shape], PhysicsBodyType.Click, grip);
            if (on == "Occupied")
            {
                body.Node.Position = body.Node.Position.WithZ(bed["Spot"].Position.Z);
            }
            body.Node.Add<UpdateColliderWhenVisible>(follow => follow.m_Body = body);
        }
        grip.Add<AudioOnDown>(audio => audio.m_RandomSoundFromArray = [ForestSounds.Floor2.BedSelect]);
        grip.Add<AudioOnUp>(audio => audio.m_Sound = ForestSounds.Floor2.BedRelease);
        AddShadow(frame, bed["Middle"]);
        frame
            .Touchable("LeftRope")
            .Touchable("RightRope")
            .SoundsOnTouch(PickSounds.Wood)
            .LetsScroll()
            .Add<HangBedRopes>(ropes => ropes.m_System = frame.Get<StaticVerletSystem>());
    }

    private static void AddShadow(Prop frame, Node bed)
    {
        var blot = frame["Blot"];
        blot.Get<SpriteView>()!.DestroyNow();
        frame.Add<HangBedShadow>(it =>
        {
            (it.m_ShadowTransform, it.m_ShadowOrentTransform, it.m_BedOrentTransform) = (
                frame["Shadow"],
                frame["Size"],
                bed
            );
            it.m_Renderer = blot.Add<MeshView>(view =>
                (view.Mesh, view.Material) = (frame.Art["Blot"].ToMesh(), new())
            );
            (it.m_Distance, it.m_MinScale, it.m_MaxScale, it.m_MinAlpha, it.m_MaxAlpha) = (1.1f, 0.4f, 1, 0.03f, 0.2f);
        });
    }
}
