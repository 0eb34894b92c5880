namespace Marrowvale.Content.Bathing;

/// <summary>Foam, dirt and whatever else sticks to a body: the island's table of them, and the slots that show them.</summary>
internal static class Patches
{
    private static ArtSheet Sheet => Art.Sheet("Bathing/Patches");

    public static void AddManager(Node managers)
    {
        var table = new Node(nameof(PutosManager), managers);
        table.Add<PutosManager>();
        foreach (var looks in Sheet.Root.Children)
        {
            var kind = Enum.Parse<PutosSpriteType>(looks.Name);
            new Node(looks.Name, table).Add<PutosManagerEntity>(entry =>
            {
                entry.m_Type = kind;
                entry.m_Emotion = FaceAt(kind);
                entry.m_Sprites = [.. looks.Children.Select(look => look.Sprite)];
                (entry.m_MinScale, entry.m_MaxScale) = kind == PutosSpriteType.Putos ? (0.85f, 1.2f) : (0.65f, 0.9f);
            });
        }
    }

    /// <summary>Slots on a bone, at points that are given from its pivot.</summary>
    public static void AddSlots(Node bone, float z, float size, params Vec2[] places)
    {
        foreach (var place in places)
        {
            var slot = new Node(bone.FreeName("Patch"), bone) { LocalPosition = place.WithZ(z) };
            slot.Add(() => new SpriteView { Sprite = Sheet["Putos/Look1"].Sprite, Enabled = false });
            slot.Add(() => new Putos { m_ScaleMul = size });
        }
    }

    /// <summary>Lets a thing get foamy, dirty and wet.</summary>
    /// <param name="thing">Its root gets the components.</param>
    /// <param name="addBody">Makes one body over all of it; a towel starts anew at each body that it meets.</param>
    public static void MakeWashable(Thing thing, Action<PhysicsBodyType> addBody) =>
        MakeWashable<WetEffect>(thing, addBody);

    /// <summary>Lets a thing get foamy, dirty and wet, with a wetness of its own class.</summary>
    public static void MakeWashable<TWet>(Thing thing, Action<PhysicsBodyType> addBody)
        where TWet : WetEffect, new()
    {
        addBody(PhysicsBodyType.BubblesTarget);
        addBody(PhysicsBodyType.DynamicInteraction);
        thing.Add<TWet>();
        thing.Add<BubblesEffect>();
        // The bubbles are few and small, to leave a baby's eyes free.
        Emitter<BubblesController>(thing).Bubbles().Within(0.05).Living((0.4, 0.8)).Sized((0.08, 0.18)).Off();
        Fumes(Emitter<SmellParticlesController>(thing), Rgba.Hex("#b9a05e"));
        Fumes(Emitter<StinkParticlesController>(thing), Hues.Lime);
        Emitter<Cream1Controller>(thing)
            .Emits(Bits.Drop)
            .Stream(1)
            .Falling(4)
            .Living(0.5)
            .Sized((0.1, 0.16))
            .Coloured(Hues.Cream)
            .Off();
    }

    private static ExpressionType FaceAt(PutosSpriteType kind) =>
        kind switch
        {
            PutosSpriteType.Putos => ExpressionType.Smile,
            PutosSpriteType.Hearts or PutosSpriteType.Cream => ExpressionType.Pleasure,
            PutosSpriteType.Web or PutosSpriteType.Warms => ExpressionType.Wow,
            _ => ExpressionType.Mad,
        };

    private static Node Emitter<T>(Thing thing)
        where T : ParticlesController, new() =>
        new Node(typeof(T).Name, thing) { LocalPosition = Vec3.Back * thing.Thickness }
            .Add<T>()
            .Node;

    private static void Fumes(Node node, Rgba colour) =>
        node.Emits(Bits.Swirl, Bits.Puff)
            .Stream(1)
            .Upwards((0.3, 0.6), 30)
            .Living((0.8, 1.2))
            .Sized((0.16, 0.28))
            .Swaying(0.06)
            .Coloured(colour.WithAlpha(0.55f))
            .Off();
}
