namespace Marrowvale.Content.Wardrobe;

/// <summary>Makes a rig able to wear and hold things: its triggers, and its slots for clothes.</summary>
internal static class Dressing
{
    private const float HatDepth = -0.05f;
    private const float HatRadius = 0.4f;

    /// <summary>A held thing hangs 0.2 in front of its trigger, and so ends up between the arm and the hand.</summary>
    private static readonly Vec3 Palm = new(0, -0.07f, 0.18f);

    /// <summary>Adds the body's triggers. The root must have a scaler and a filled <see cref="CharacterScelet"/>.</summary>
    public static void FitBody(Node root)
    {
        var skeleton = root.Get<CharacterScelet>()!;
        var scaler = root.Get<DynamicScaler>()!;
        var chest = root[CharacterScelet.ChestPath];
        var size = ReachOf(scaler.m_DefaultScale);
        skeleton.m_RightTrigger = Hand(skeleton.m_ArmRHand!.Parent!.Parent!, size, right: true);
        skeleton.m_LeftTrigger = Hand(skeleton.m_ArmLHand!.Parent!.Parent!, size, right: false);
        skeleton.m_LeftLegTrigger = Trigger<CharacterLegTrigger>(
            skeleton.m_LegL3!.Parent!,
            "LegTrigger",
            new(0, 0.07f, -0.01f),
            0.3f * size
        );
        skeleton.m_BodyTrigger = Trigger<CharacterTriggerBody>(
            chest,
            "BodyTrigger",
            new(0, -0.34f, -0.15f),
            0.5f * size
        );
        // Only a giant can carry the ground drill; anybody else ends up hanging from it.
        List<BodyMountType> tooHeavy = root.Has<GiantCharacter>() ? [] : [BodyMountType.CharGiantOnlyResnap];
        skeleton.m_BodyTrigger.m_TypesToAccept = [.. Enum.GetValues<BodyMountType>().Except(tooHeavy)];
        skeleton.m_BodyTrigger.m_TypesToReject = tooHeavy;
        var neck = Trigger<CharacterNeckleTrigger>(chest, "NeckTrigger", new(0, 0.13f, -0.0655f), 0.45f * size);
        TakesAllOver(skeleton.m_RightTrigger, chest, new(-0.2f, 1), size);
        TakesAllOver(skeleton.m_LeftTrigger, chest, new(0.2f, 1), size);
        TakesBesideFace(skeleton.m_RightTrigger, chest, -0.4f, size);
        TakesBesideFace(skeleton.m_LeftTrigger, chest, 0.4f, size);
        TakesBesideHip(skeleton.m_RightTrigger, chest, -0.6f, size);
        TakesBesideHip(skeleton.m_LeftTrigger, chest, 0.6f, size);
        foreach (var trigger in (CharacterTrigger[])[skeleton.m_LeftLegTrigger, skeleton.m_BodyTrigger, neck])
        {
            TakesAllOver(trigger, chest, new(0, 1), size);
        }

        // Held things keep their size, while worn things grow with the wearer.
        scaler.m_PreserveScaleTransforms.AddRange(
            skeleton.m_RightTrigger.Node,
            skeleton.m_LeftTrigger.Node,
            skeleton.m_BodyTrigger.Node
        );
        root.Add<CharacterTriggerAnimationCenter>();
    }

    /// <summary>Lets a character wear outfits, at first that of its parameters' <c>m_InitialClothesID</c>.</summary>
    public static void FitClothes(Node root)
    {
        var s = root.Get<CharacterScelet>()!;
        Node?[] slots =
        [
            .. (Node?[])[s.m_BodySprite, s.m_BodySprite2, s.m_BodyCoat],
            .. (Node?[])[s.m_ArmRightSprite1, s.m_ArmRightSprite2, s.m_ArmRightSprite3],
            .. (Node?[])[s.m_ArmLeftSprite1, s.m_ArmLeftSprite2, s.m_ArmLeftSprite3],
            .. (Node?[])[s.m_LegRightSprite1, s.m_LegRightSprite2, s.m_LegRightSprite3],
            .. (Node?[])[s.m_LegLeftSprite1, s.m_LegLeftSprite2, s.m_LegLeftSprite3],
        ];
        foreach (var slot in slots.OfType<Node>())
        {
            slot.GetOrAdd<SpriteView>().Material = Garments.Uncoloured;
        }

        s.m_Skirt!.GetOrAdd<SkinnedView>().Bind(s.m_SkirtBone!, s.m_SkirtBone!["SkirtHem"]);
        root.Add<CharacterClothes>();
        root.Add<CharacterCoat>();
    }

    /// <summary>Lets a head wear hats. It has its "HatTrigger", and its markers in "NormalHead", already.</summary>
    public static void FitHat(Node head, float size = 1)
    {
        var hat = Trigger<HatTrigger>(head["HatTrigger"], 0.6f * ReachOf(size));

        // This body covers a tall hat that is worn already, so that another can be let go anywhere on it.
        Bodies.Capsule(hat.Node, Vec2.Zero, Vec2.Up, HatRadius * size, PhysicsBodyType.MountHolder, hat.Node);

        // A hat takes its depth from the marker that it sits on.
        foreach (
            var marker in head["NormalHead"]
                .Children.Where(part => part.Name.EndsWith("Marker", StringComparison.Ordinal))
        )
        {
            marker.LocalPosition = marker.LocalPosition.WithZ(HatDepth);
        }
    }

    /// <summary>Lets a head wear hats, glasses and moustaches. It has its markers and its "Mouth" already.</summary>
    public static void FitHead(Node head, float size)
    {
        var reach = 0.5f * ReachOf(size);
        FitHat(head, size);
        var face = Trigger<CharacterFaceTrigger>(head["FaceTrigger"], reach);
        var lips = head["Mouth/Shapes"].LocalPosition;
        var mouth = Trigger<CharacterMouthTrigger>(head["Mouth"], "MouthTrigger", lips.WithZ(-0.013f), reach);

        // Each trigger has its own bodies, since a helmet that covers the eyes switches off those of the face.
        TakesAllOver(face, face.Node, new(0, 0.3f), ReachOf(size));
        TakesAllOver(mouth, mouth.Node, new(0, 0.5f), ReachOf(size));
        var hat = head["HatTrigger"].Get<HatTrigger>()!;
        TakesAllOver(hat, hat.Node, new(0, -0.1f), ReachOf(size));
        foreach (
            var (side, x) in ((MouthMarkerType, float)[])
                [(MouthMarkerType.Left, -0.15f), (MouthMarkerType.Right, 0.15f)]
        )
        {
            new Node($"{side}Corner", head["Mouth"]) { LocalPosition = lips + new Vec3(x, 0) }.Add(() =>
                new MouthMarker { Name = side }
            );
        }
    }

    /// <summary>A trigger on a node of its own, which things find by a circle around it.</summary>
    public static T Trigger<T>(Node parent, string name, Vec3 at, float reach)
        where T : CharacterTrigger, new() => Trigger<T>(new Node(name, parent) { LocalPosition = at }, reach);

    /// <summary>A trigger on a node that is there already.</summary>
    public static T Trigger<T>(Node node, float reach)
        where T : CharacterTrigger, new()
    {
        node.Add(() => new PhysicsSingleCircle { m_BodyType = PhysicsBodyType.MountHolder, m_Radius = reach });
        return node.Add<T>();
    }

    /// <summary>Bodies do not grow with their wearer, and small people are as easily dressed as others.</summary>
    private static float ReachOf(float size) => MathF.Max(1, size);

    /// <summary>
    /// A person also takes things that are let go elsewhere over them, which would fall out of sight behind them.
    /// These bodies are further back than mouth and hands, so that those are asked first.
    /// </summary>
    private static void TakesAllOver(CharacterTrigger trigger, Node bone, Vec2 brow, float size) =>
        Bodies.Capsule(bone, brow + Vec2.Down * 1.7f, brow, 0.35f * size, PhysicsBodyType.MountHolder, trigger.Node);

    /// <summary>The hand takes food that misses the open mouth.</summary>
    private static void TakesBesideFace(CharacterTriggerHand hand, Node chest, float aside, float size) =>
        Bodies.Capsule(
            chest,
            new(aside, 0.35f),
            new(aside, 1.15f),
            0.4f * size,
            PhysicsBodyType.MountHolder,
            hand.Node
        );

    /// <summary>The hand also takes things where it usually hangs, since it may be waving.</summary>
    private static void TakesBesideHip(CharacterTriggerHand hand, Node chest, float aside, float size) =>
        Bodies.Capsule(
            chest,
            new(aside, -0.75f),
            new(aside, 0.35f),
            0.3f * size,
            PhysicsBodyType.MountHolder,
            hand.Node
        );

    private static CharacterTriggerHand Hand(Node wrist, float size, bool right)
    {
        var reach = 0.3f * size;
        var hand = Trigger<CharacterTriggerHand>(wrist, "HandTrigger", Palm, reach);
        hand.m_RightHand = right;
        hand.m_StardedColliderRadius = reach;
        hand.m_OnTriggerColliderAddRadius = 0.45f * size;
        hand.Node.LocalAngles = new(0, 0, right ? Rig.HoldingAngle : -Rig.HoldingAngle);
        return hand;
    }
}
