/*
 * Checks how bath hubs and rubbing tools change the foam and dirt patches on a bather, and its
 * wetness. Bather builds a toy with three patch slots named after their heights; a test registers
 * it with a hub or rubs it with a tool, lets island time pass, and reads through Patches the names
 * of the slots that are on.
 */
namespace Marrowvale.Game.Tests.Objects;

public class BathHubTests
{
    private static readonly Sprite Foam = new ArtSheet("Foam", """<svg><circle id="Dot" r="9"/></svg>""")["Dot"].Sprite;

    [Theory]
    [InlineData(true, false, 3, 3)]
    [InlineData(false, false, 0, 3)]
    [InlineData(true, true, 0, 0)]
    public void A_foam_hub_covers_and_dries_whoever_rests_in_it(bool instant, bool hovers, int atOnce, int later)
    {
        using var island = NewIsland();
        var bather = Bather(island);
        // Wetness goes on first, so that finding it off later proves the hub dried the bather. The
        // hovering row expects it to be still on.
        bather.Get<WetEffect>()!.Set();
        var hub = new Node("Bath", island.Root).Add(() => new PutosPositionHub { m_Instant = instant });
        hub.OnRegister(bather.Get<PositionBase>()!, hovers);
        Assert.Equal(atOnce, Patches(bather).Length);
        island.Run(0.3f);
        Assert.Equal((later, hovers), (Patches(bather).Length, bather.Get<WetEffect>()!.IsOn()));
    }

    [Fact]
    public void A_wet_hub_washes_from_the_top_down_until_the_bather_leaves()
    {
        using var island = NewIsland();
        var bather = Bather(island);
        bather.Get<BubblesEffect>()!.AddAllBubbleEntities(PutosSpriteType.BrownDirt);
        var hub = new Node("Pool", island.Root).Add<WetPositionHub>();
        hub.OnRegister(bather.Get<PositionBase>()!, leviathating: false);
        // Waits until one of the three patches has gone. The bather then leaves at once, and the
        // extra second would wash off more if the hub still held it. Slot 2 is the highest, so 0
        // and 1 remain.
        island.RunUntil(() => Patches(bather).Length == 2);
        hub.OnUnregister(bather.Get<PositionBase>()!);
        island.Run(1);
        Assert.Equal(["0", "1"], Patches(bather));
        Assert.True(bather.Get<WetEffect>()!.IsOn());
        Assert.Empty(hub.GetObjects());
    }

    [Fact]
    public void Soap_and_sponge_change_one_patch_in_reach_at_their_own_pace()
    {
        using var island = NewIsland();
        var bather = Bather(island);
        // The first patch comes within 0.3 s, before a full m_AddTime of 0.5 s. The slots lie 0, 1
        // and 2 above the tool, so with a radius of 1.5 slot 2 stays out of reach however long the
        // rubbing lasts.
        Rub<SoapingObject>(0.3f);
        Assert.Equal(["0"], Patches(bather));
        Rub<SoapingObject>(2);
        Assert.Equal(["0", "1"], Patches(bather));
        Rub<SpongingObject>(2);
        Assert.Empty(Patches(bather));

        void Rub<T>(float seconds)
            where T : BathTool, new()
        {
            var tool = new Node("Tool") { Position = bather.Position }.Add(() =>
                new T { m_AddTime = 0.5f, m_Radius = 1.5f }
            );
            var body = Sandbox.AddBody(tool.Node, PhysicsBodyType.BubblesSource);
            var skin = bather.Get<PhysicsBody>()!;
            tool.ActionDown(Vec3.Zero, 0);
            skin.CollisionEnters(body);
            island.Run(seconds);
            skin.CollisionExits(body);
        }
    }

    private static Sandbox NewIsland() => new(island => island.Root.Add<PutosManager>());

    private static Node Bather(Sandbox island)
    {
        var bather = island.Put("Ball%1", Vec3.Zero);
        for (var height = 0; height < 3; height++)
        {
            var slot = new Node($"{height}", bather) { LocalPosition = new(0, height) };
            slot.Add(() => new SpriteView { Sprite = Foam });
            slot.Add<Putos>();
        }

        bather.Add<BubblesEffect>();
        bather.Add<WetEffect>();
        island.Step();
        return bather;
    }

    private static string[] Patches(Node bather) =>
        [.. bather.GetAllBelow<Putos>().Where(slot => slot.IsOn()).Select(slot => slot.Name)];
}
