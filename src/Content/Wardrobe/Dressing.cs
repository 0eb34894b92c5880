namespace Marrowvale.Content.Wardrobe;

/// <summary>Makes a rig able to wear and hold things: its triggers, and its slots for clothes.</summary>
internal static class Dressing
{
    /// <summary>How far the wrist is turned outwards while the hand holds something up.</summary>
    private const float HoldingAngle = 135;

    /// <summary>A held thing hangs 0.2 in front of its trigger, and so ends up between the arm and the hand.</summary>
    private static readonly Vec3 Palm = new(0, -0.07f, 0.18f);

    /// <summary>Call it once the root has its filled <see cref="CharacterScelet"/> and its scaler.</summary>
    public static void FitBody(Node root)
    {
        var skeleton = root.Get<CharacterScelet>()!;
        var chest = root[CharacterScelet.ChestPath];
        skeleton.m_RightTrigger = Hand(skeleton.m_ArmRHand!.Parent!.Parent!, right: true);
        skeleton.m_LeftTrigger = Hand(skeleton.m_ArmLHand!.Parent!.Parent!, right: false);
        skeleton.m_LeftLegTrigger = Trigger<CharacterLegTrigger>(
            skeleton.m_LegL3!.Parent!,
            "LegTrigger",
            new(0, 0.07f, -0.01f),
            0.3f
        );
        skeleton.m_BodyTrigger = Trigger<CharacterTriggerBody>(chest, "BodyTrigger", new(0, -0.34f, -0.15f), 0.5f);
        skeleton.m_BodyTrigger.m_TypesToAccept = [.. Enum.GetValues<BodyMountType>()];
        Trigger<CharacterNeckleTrigger>(chest, "NeckTrigger", new(0, 0.14f, -0.04f), 0.45f);
        root.Get<DynamicScaler>()!
            .m_PreserveScaleTransforms.AddRange(root.GetAllBelow<CharacterTrigger>().Select(trigger => trigger.Node));
        root.Add<CharacterTriggerAnimationCenter>();
    }

    /// <summary>Lets it wear outfits; the first is its parameters' <c>m_InitialClothesID</c>.</summary>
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

        s.m_BodySkin!.Get<SkinnedView>()!.Material = new Material(Look.Layered | Look.ThreeColours);
        s.m_Skirt!.GetOrAdd<SkinnedView>().Bind(s.m_SkirtBone!);
        root.Add<CharacterClothes>();
        root.Add<CharacterCoat>();
    }

    /// <summary>A trigger on a node of its own, which things find by a circle around it.</summary>
    public static T Trigger<T>(Node parent, string name, Vec3 at, float reach)
        where T : CharacterTrigger, new()
    {
        var node = new Node(name, parent) { LocalPosition = at };
        node.Add<PhysicsSingleCircle>(body => (body.m_BodyType, body.m_Radius) = (PhysicsBodyType.MountHolder, reach));
        return node.Add<T>();
    }

    private static CharacterTriggerHand Hand(Node wrist, bool right)
    {
        const float Reach = 0.3f;

        var hand = Trigger<CharacterTriggerHand>(wrist, "HandTrigger", Palm, Reach);
        (hand.m_RightHand, hand.m_StardedColliderRadius, hand.m_OnTriggerColliderAddRadius) = (right, Reach, 0.45f);
        hand.Node.LocalAngles = new(0, 0, right ? HoldingAngle : -HoldingAngle);
        return hand;
    }
}
