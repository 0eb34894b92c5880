using Marrowvale.Content.Bathing;
using Marrowvale.Game.Islands.SkySailorVillage;
using Marrowvale.Game.Islands.WitchHouse;
using Marrowvale.Game.Scene;

namespace Marrowvale.Content.Dragons;

/// <summary>The colour dragon without its parts, and the words for its places.</summary>
[ToyBox]
internal static class ColorDragons
{
    public const string BedMark = "SHTransBed";
    public const string HouseMark = "SHTransDragonHouse";

    /// <summary>The depth of a dragon with a rider on its back.</summary>
    public const float Room = 0.9f;

    private const float BehindMouth = 0.5f;

    /// <summary>For each <see cref="DragonHue"/>: the skin, the belly, and what stands out, such as spikes.</summary>
    private static readonly (string Skin, string Belly, string Spikes)[] Palette =
    [
        ("#f2655a", "#ffe2b8", "#ffd45e"),
        ("#fba040", "#fff0b8", "#4fc6c2"),
        ("#ffd552", "#fffaf0", "#f2785a"),
        ("#70c65a", "#f6f2b0", "#fba040"),
        ("#48c4be", "#e2f8e4", "#f996b8"),
        ("#58aee6", "#e0f3ff", "#ffd45e"),
        ("#a48aec", "#fbe6f8", "#66dccf"),
        ("#f992bc", "#fff0ec", "#b49cf5"),
        ("#c48e62", "#fbe6c2", "#84d06a"),
        ("#f2f4fc", "#cfe6fa", "#6dbbea"),
    ];

    public static Toy ColorDragon()
    {
        var dragon = Toy.Of<ColorDragonBehaviourModel>(DragonParts.Sheet[nameof(ColorDragon)])
            .Tagged(ColorDragonCharacter.Tag)
            .Sounds(PickSounds.Clothes, DropSounds.Toy)
            .Touchable("Trunk")
            .Body(PhysicsBodyType.Snapper, "Trunk");
        dragon.Add<ColorDragonCharacter>().SetParameters(Describe());
        dragon.Add<ColorDragonDecition>();
        dragon.Add<CharacterSnapper>();
        dragon.Add<ColorDragonSelectificator>();
        dragon.Add<ColorDragonAutoFlyParameters>();
        dragon.Add(() => new AchievementMarker { m_Root = dragon["Saddle"] });
        dragon.Add(() =>
            new ColorDragonHint
            {
                m_HintTemplate = DragonFires.Gauge,
                m_Destination = dragon["Saddle"],
                m_Scale = 1.2f,
            }
        );
        AddFooting(dragon);
        AddMotion(dragon);
        AddFeelings(dragon);
        AddPlaces(dragon);
        AddCoat(dragon);
        return dragon;
    }

    /// <summary>Gives the kits' tables the dragon's colours and fires.</summary>
    public static void FillTables(DragonHouseManager tables)
    {
        tables.m_DragonColor = Array.ConvertAll(Palette, row => Rgba.Hex(row.Skin));
        tables.m_DragonColorAlternate = Array.ConvertAll(Palette, row => Rgba.Hex(row.Belly));
        tables.m_DragonColorAlternate2 = Array.ConvertAll(Palette, row => Rgba.Hex(row.Spikes));
        tables.m_FireNames = Enum.GetNames<Fuel>();
    }

    /// <summary>Puts a dragon at a marker for the first visit.</summary>
    public static Placement PutDragon(this Floor floor, DragonLook look, string at) =>
        floor.Put(ColorDragon, at).With<ColorDragonCharacter>(look.Record());

    /// <summary>A holder of any class on the marker "Spot", in which a dragon takes a pose and faces one way.</summary>
    public static T AddDragonHolder<T>(this Thing thing, string pose, HorseSnapDirection facing, string mark = BedMark)
        where T : DragonLeftRightSnapperHolder, new()
    {
        var holder = thing.AddHolder(
            () => new T { m_Direction = facing, m_SnapTransformName = mark },
            new DataSnapperHolderAnimation { m_StateName = [pose], m_SnapTags = [ColorDragonCharacter.Tag] },
            Spots.MakeRoom(thing, [thing["Spot"]], Room)
        );
        var air = Bodies.Circle(thing["Spot"], Vec2.Up, 0.6f, PhysicsBodyType.Others, thing);
        thing.Add(() => new ColorDragonSnapZone { m_Holder = holder, m_Body = air });
        return holder;
    }

    public static DataCharacterBase Describe() =>
        new()
        {
            m_ScaleInGUI = 0.58f,
            m_WidthInGUI = 2.9f,
            m_EmotionSound = (Voice.Dragon with { Pitch = 200 }).Takes(),
        };

    private static void AddFooting(Toy dragon)
    {
        var bottom = dragon.UseBottom<ColorDragonBottom>();
        bottom.m_Border = 0.1f;
        bottom.m_DrawnHeight = 1.1f;
        bottom.m_LeviathanHeight = 3.6f;
        dragon.Add<CharacterGroundSubLayerComponent>();
    }

    private static void AddMotion(Toy dragon)
    {
        dragon.Add(() => new DynamicScaler { m_ScaleTransform = dragon["Scaler"] });
        dragon.Add(() => new ColorDragonAnimator { m_Body = dragon["Model"] });
        dragon.Add(() =>
            new ColorDragonFlipDragger { m_Model = dragon["Model"], m_CompositionTransform = dragon["Parts"] }
        );

        // Turning round reverses the parts' depths. Undone here, plain pictures and worn things keep their order too.
        dragon["BodySlot"].Add(() => new ColorDragonFlipZetBase { ZetInverse = true });
    }

    private static void AddFeelings(Toy dragon)
    {
        dragon.Add<ColorDragonEmotions>();
        dragon.Add<CharacterEyes>();
        dragon.Add<CharacterSound>();
        dragon.Add(() => new CharacterEmotionOnDown { m_Expression = ExpressionType.Laugh });
    }

    private static void AddPlaces(Toy dragon)
    {
        dragon.Add(() =>
            new ColorDragonPartsRoot
            {
                m_CharacterTransform = dragon["Saddle"],
                m_HandsTransform = dragon["Carry"],
                m_HatTransform = dragon["HatParking"],
                m_FaceTransform = dragon["FaceParking"],
                m_HorseBedTransform = dragon[BedMark],
                m_HorseBedDragonHouseTransform = dragon[HouseMark],
            }
        );
        var hands = Dressing.Trigger<ColorDragonHandsMount>(dragon["Carry"], "HandsTrigger", new(0, 0, -0.02f), 0.45f);
        hands.m_TypesToAccept = [BodyMountType.Simple, BodyMountType.MagicBookMaterialize];
        // The hands also take things that are let go on the belly.
        Bodies.Capsule(dragon["Carry"], new(0, -0.1f), new(0.7f, -0.1f), 0.6f, PhysicsBodyType.MountHolder, hands.Node);
        // On chest and face, the hands are further back than the mouth, which takes food first.
        var chest = new Node("Chest", dragon["Carry"]) { LocalPosition = new(0, 0, BehindMouth) };
        Bodies.Capsule(chest, new(0, 1.5f), new(0.2f, 0.5f), 0.5f, PhysicsBodyType.MountHolder, hands.Node);
        // The hands also reach over the shoulder, up to the wings. All these begin away from the saddle, since a thing
        // goes to where a body begins nearest, which is to be the rider's own hand.
        Bodies.Capsule(chest, new(0, 0.1f), new(1.7f, 0.9f), 0.5f, PhysicsBodyType.MountHolder, hands.Node);

        var seat = dragon.Part("SHTransSit");
        seat.AddSeat(
            Poses.Ride,
            () => new ColorDragonCharacterSH { m_AcceptGinats = false, m_Emotion = ExpressionType.Laugh }
        );
        seat.Add(() => new TrackPositionOfTransform { m_Transform = dragon["Saddle"] });
    }

    private static void AddCoat(Toy dragon)
    {
        Patches.AddSlots(
            dragon["Model"],
            z: -0.07f,
            size: 1.2f,
            new(-0.55f, 0.35f),
            new(-0.55f, -0.35f),
            new(-0.1f, 0.4f),
            new(-0.15f, -0.2f),
            new(0.3f, 0.1f),
            new(0.3f, -0.5f),
            new(0.7f, -0.1f)
        );
        Patches.MakeWashable<ColorDragonWetEffect>(dragon, role => dragon.Body(role, "Trunk"));
        dragon.AddShedding<ColorDragonBrushEffect>(DynamicBrushType.Body, Rgba.White).m_Colorificable = true;
        dragon.Add<WoolEffect>().m_NoWoolCutEffect = true;
        dragon.Add<CharacterMaterializer>();
    }
}
