/*
 * Checks how liquid moves between containers, how its colour and contents are kept, and how a
 * dragged tool works through the targets it touches. Container makes a toy with a given level in a
 * sandbox island, and the liquid tests pour through PrestartPouring and ColliderStays or call
 * ChangeLiquidLevel directly. Levels count in thousandths of m_MaxValue, so 1000 is full here,
 * while the fill rate is a percentage. Rag stands in for a tool and records the targets that it is
 * told are removed.
 */
namespace Marrowvale.Game.Tests.Objects;

public class LiquidAndToolTests
{
    /// <summary>
    /// One step moves 20 units, cut down to the room that is left: a receiver at 990 takes 10. A
    /// giver with 5 ends at 0 while the receiver gains the full 20. The target is dropped once the
    /// giver is empty or the receiver is full.
    /// </summary>
    [Theory]
    [InlineData(1000, 990, 990, 1000)]
    [InlineData(5, 0, 0, 20)]
    [InlineData(500, 100, 480, 120)]
    public void One_step_pours_what_fits(int giverHas, int receiverHas, int giverEnds, int receiverEnds)
    {
        using var island = new Sandbox();
        var giver = Container<LiquidContainer>(island, giverHas);
        var receiver = Container<LiquidContainer>(island, receiverHas);
        giver.PrestartPouring(receiver);
        giver.ColliderStays();
        Assert.Equal((giverEnds, receiverEnds), (giver.m_LiquidValue, receiver.m_LiquidValue));
        Assert.Equal(giverEnds == 0 || receiverEnds == 1000, giver.m_CurrentTarget == null);
    }

    [Fact]
    public void Colours_mix_by_share_and_a_drop_is_not_empty()
    {
        using var island = new Sandbox();
        var cup = Container<LiquidContainer>(island, 0);
        cup.ChangeLiquidLevel(1, null, null, Rgba.Red, false);
        // One unit in a thousand is 0.1 percent, but it must be reported as 1 so that a drop does
        // not look like an empty cup.
        Assert.Equal((1, Rgba.Red), (cup.GetLiquidFillRate(), cup.GetColor()));
        // Clear liquid adds volume without changing the colour, so the cup now holds 80 units of
        // red. With 20 of blue, red is 0.8 × 255 = 204 (CC) and blue is 0.2 × 255 = 51 (33).
        cup.ChangeLiquidLevel(79, null, null, Rgba.Clear, false);
        cup.ChangeLiquidLevel(20, null, null, Rgba.Blue, false);
        Assert.Equal("#CC0033", cup.GetColor().ToHex());
    }

    [Theory]
    [InlineData("LiquidParameters", true)]
    [InlineData("StateMicroSaveData", false)]
    [InlineData("System.Object", false)]
    public void A_save_can_name_only_a_liquid_as_the_contents(string kind, bool loads)
    {
        using var island = new Sandbox();
        var cup = Container<LiquidContainer>(island, 0);
        cup.Fill(50, Rgba.Red, new LiquidParameters());
        var record = (LiquidContainerMicroSaveData)cup.GetState()!;
        record.LiquidParametersType = kind;
        cup.ResetState();
        cup.ApplyState(record);
        // A type name that is not a liquid costs the cup its contents' parameters, but the level
        // still loads: Fill(50) is half of 1000.
        Assert.Equal((500, loads), (cup.m_LiquidValue, cup.GetLiquidParameters() is not null));
    }

    [Fact]
    public void A_by_pass_fills_the_vessel_that_it_lies_in_and_a_mouth_never_fills()
    {
        using var island = new Sandbox();
        var pot = Container<LiquidContainer>(island, 900);
        var potato = Container<ByPassLiquidContainer>(island, 0);
        Assert.Equal(300, potato.ChangeLiquidLevel(300, null, null, Rgba.Red, false));
        potato.Node.SetParent(pot.Node);
        // The pot has room for 100, so 100 of the 300 are accepted. The potato then reports the
        // pot's fill rate of 100 percent while its own level stays 0.
        Assert.Equal(100, potato.ChangeLiquidLevel(300, null, null, Rgba.Red, false));
        Assert.Equal((100, 0), (potato.GetLiquidFillRate(), potato.m_LiquidValue));

        var mouth = Container<LiquidUnlimitedTakerContainer>(island, 0);
        Assert.Equal(
            (5000, 0),
            (mouth.ChangeLiquidLevel(5000, null, null, Rgba.Red, false), mouth.GetLiquidFillRate())
        );
    }

    [Fact]
    public void Targets_are_rubbed_in_the_order_touched_and_stay_until_their_last_body_leaves()
    {
        using var island = new Sandbox();
        var rag = new Node("Rag").Add<Rag>();
        rag.SetType(typeof(ObjectBottom));
        var first = island.Put("Ball%1", Vec3.Zero);
        var second = island.Put("Ball%2", Vec3.Zero);
        PhysicsBody[] bodies =
        [
            first.Get<PhysicsBody>()!,
            second.Get<PhysicsBody>()!,
            Sandbox.AddBody(second, PhysicsBodyType.Others),
        ];
        rag.ActionDown(Vec3.Zero, 0);
        Array.ForEach(bodies, body => rag.ColliderEnters(body, body));

        rag.Drag(new(6.9f, 0));
        Assert.Empty(rag.Done);
        rag.Drag(new(0.2f, 0));
        // The second toy touches the rag with two bodies. Losing one of them must not remove it;
        // losing the last one does, although it has not been rubbed to the end.
        rag.ColliderExits(bodies[1], bodies[1]);
        Assert.Equal(["Ball%1"], rag.Done);
        rag.ColliderExits(bodies[2], bodies[2]);
        Assert.Equal(["Ball%1", "Ball%2"], rag.Done);
    }

    private static T Container<T>(Sandbox island, int level)
        where T : LiquidContainer, new() =>
        island
            .Put(RegistratorNamesAndIds.GenerateId("Ball"), Vec3.Zero)
            .Add(() =>
                new T
                {
                    m_ParameterObject = new() { m_MaxValue = 1 },
                    m_LiquidValue = level,
                }
            );

    private sealed class Rag : LoopSoundWhileDraggingWithInteractionTargets
    {
        public List<string> Done { get; } = [];

        public override void InteractionRemoved(Component o) => Done.Add(o.Name);
    }
}
