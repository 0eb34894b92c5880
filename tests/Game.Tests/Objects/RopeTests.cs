/*
 * Checks ropes made of atoms joined by distance constraints: how they are pulled, let go, saved,
 * reset, carried and scaled, and how the separate constraints move atoms. Hang builds a straight
 * rope of six atoms below Hook, with the first one fixed, and HangBellPull adds a handle that a
 * finger can drag within the rope's length. The simulation needs time to settle, so most rope
 * checks allow a distance of 0.1, while the constraint test calls FixedProcess once and compares
 * exact numbers.
 */
namespace Marrowvale.Game.Tests.Objects;

public sealed class RopeTests : IDisposable
{
    private const int Links = 5;
    private const float Link = 0.4f;
    /// <summary>
    /// Five links of 0.4 make a rope of 2, so the free end hangs at y = 1 below the hook at y = 3.
    /// </summary>
    private const float Length = Links * Link;

    private static readonly Vec3 Hook = new(0, 3);

    private readonly Sandbox _island = new();

    public void Dispose() => _island.Dispose();

    [Fact]
    public void A_pulled_rope_follows_within_its_limit_swings_back_and_falls_asleep()
    {
        var (rope, end, handle) = HangBellPull();

        _island.Carry(handle, to: new(6, 3));
        // The finger goes to x = 6, but the limit of 2 around the hook stops the end at (2, 3),
        // level with the hook.
        Assert.InRange(Vec2.Distance(end.Position, new(Length, 3)), 0, 0.1f);

        _island.FingerUp();
        // m_Update turns false when the rope stands by. The rope must fall asleep hanging straight
        // down, not somewhere in its swing.
        _island.RunUntil(() => !rope.m_Update);
        Assert.InRange(Vec2.Distance(end.Position, new(0, 3 - Length)), 0, 0.1f);
    }

    [Fact]
    public void A_save_in_mid_pull_lets_the_rope_go_and_a_reset_hangs_it_straight_in_its_place_in_the_tree()
    {
        var (rope, end, handle) = HangBellPull();
        var place = rope.Node.SiblingIndex;
        // A younger sibling is added so that the rope is no longer the last child. If the reset
        // put the rope back at the end of the list, its index would change and the last check
        // would fail.
        _ = new Node("Later", rope.Node.Parent);
        _island.Carry(handle, to: new(2, 2));

        Sandbox.Save();
        // The held end is stable, like the fixed first atom; the save must free it although the
        // finger is still down.
        Assert.False(end.Stable);

        rope.ResetState();
        Assert.True(end.Node.Position == Hook + Vec3.Down * Length);
        Assert.Equal(place, rope.Node.SiblingIndex);
    }

    [Fact]
    public void A_carried_rope_trails_behind_unless_it_is_switched_off_and_shrinks_with_its_owner()
    {
        var rope = Stage.Build(Hang<DynamicVerletSystem>);
        var end = rope.GetAllBelow<VerletAtom>()[^1];
        _island.Step();

        rope.SetActivity(false);
        rope.Node.Position += Vec3.Right;
        _island.Step();
        // Switched off, the rope moves stiffly with its node, so the end is at exactly 1. After
        // the second move, with the rope on again, a stiff end would be at 2; staying below 1.8
        // shows that it trails.
        Assert.Equal(1, end.Position.X, 3);

        DynamicVerletSystem.SafeRunForSystem(rope.Node, system => system.SetActivity(true));
        rope.Node.Position += Vec3.Right;
        _island.Step();
        Assert.InRange(end.Position.X, 0.9f, 1.8f);

        rope.Node.LocalScale = Vec3.One / 2;
        rope.AddForce();
        _island.Run(6);
        // At half scale the rope is 1 long. Its hook has moved to (2, 3), so the end comes to rest
        // near (2, 2).
        Assert.InRange(Vec2.Distance(end.Position, new(2, 3 - Length / 2)), 0, 0.1f);
    }

    /// <summary>
    /// The polygon's right edge is at x = 1. A point at 0.5 is inside and stays as it is; one at 3
    /// is 2 outside and is let out by 0.7 when hard and by 0.304 when not.
    /// </summary>
    [Theory]
    [InlineData(0.5f, false, 0.5f)]
    [InlineData(3, true, 1.7f)]
    [InlineData(3, false, 1.304f)]
    public void An_end_pulled_out_of_its_polygon_gives_only_a_little(float x, bool hard, float expected)
    {
        var node = new Node();
        var controller = node.Add(() =>
            new PolygonLimitedVerletController
            {
                m_Polygon = node.Add(() => new PolygonCollider { Points = [(-1, -1), (1, -1), (1, 1), (-1, 1)] }),
            }
        );
        _island.Step();

        Assert.Equal(expected, controller.Limit(new(x, 0.2f), hard).X, 3);
    }

    [Fact]
    public void Stiffeners_straighten_and_keep_apart_and_an_impulse_fades()
    {
        VerletAtom[] atoms =
        [
            .. new Vec2[] { (0, 0), (1, 1), (2, 0) }.Select(at => new Node { Position = at }.Add<VerletAtom>()),
        ];

        new Node()
            .Add(() =>
                new VerletInBetweanTwoAtomsConstrain
                {
                    m_TA = atoms[0].Node,
                    m_Atom = atoms[1],
                    m_TB = atoms[2].Node,
                    m_Proc = 0.5f,
                }
            )
            .FixedProcess(1);
        // The middle atom starts 1 above the line between its neighbours. With m_Proc at 0.5 it
        // comes down by half of that, and both neighbours rise to meet it at 0.5.
        Assert.All(atoms, atom => Assert.Equal(0.5f, atom.Position.Y));

        new Node()
            .Add(() =>
                new VerletMinMaxDistanceConstrain
                {
                    m_TA = atoms[0].Node,
                    m_TB = atoms[2].Node,
                    m_Min = 4,
                    m_Max = 5,
                    m_Tensile = 0.5f,
                }
            )
            .FixedProcess(1);
        // The atoms are 2 apart and must be at least 4. Half of the missing 2 goes to each side,
        // which moves them from 0 and 2 to -1 and 3.
        Assert.Equal((-1, 3), (atoms[0].Position.X, atoms[2].Position.X));

        atoms[1].Node.Add(() => new VerletImpuls { m_Direction = Vec2.Up }).DoImpuls();
        _island.Run(1);
        Assert.Equal(0.5f + 1 + 6.76f, atoms[1].Position.Y, 2);
    }

    private static T Hang<T>()
        where T : VerletSystem, new()
    {
        var rope = Sandbox
            .AddProp("Rope%1", Sandbox.Things.Parent!, Hook)
            .Add(() => new T { m_Gravity = new(0, -0.01f), m_UseStandBy = true });
        for (var i = 0; i <= Links; i++)
        {
            var node = new Node($"Atom{i}", rope.Node) { LocalPosition = Vec3.Down * (Link * i) };
            // Atom 0 is stable and keeps the rope on its hook; the others are free to move.
            node.Add(() => new VerletAtom { Stable = i == 0, m_Inertion = 0.9f });
            if (i > 0)
            {
                // Joins an atom to the one before it. Children[i - 1] is that atom because the
                // rope's node has nothing but atoms below it at this point, so the handle must be
                // added later.
                node.Add(() =>
                    new VerletDistanceConstrain
                    {
                        m_TA = rope.Node.Children[i - 1],
                        m_TB = node,
                        m_Tensile = 0.5f,
                    }
                );
            }
        }
        // Stores the straight rope as the state that ResetState returns to, which is why it comes
        // after the last atom is in place.
        rope.SaveDefaultState();
        return rope;
    }

    private (VerletSystem Rope, VerletAtom End, Node Handle) HangBellPull()
    {
        var parts = Stage.Build(() =>
        {
            var rope = Hang<StaticVerletSystem>();
            var end = rope.GetAllBelow<VerletAtom>()[^1];
            var handle = new Node("Handle", rope.Node) { Position = end.Node.Position };
            var controller = handle.Add(() =>
                new VerletController
                {
                    m_A = end,
                    m_System = rope,
                    m_Speed = 20,
                    m_LimitTransform = rope.Node,
                    m_LimitDistance = Length,
                }
            );
            handle.Add(() => new VerletInteractableObject { m_Controller = controller });
            handle.Add(() => new VerletDynamicBehaviourModel { m_Origin = rope.Node, m_Distance = Length });
            Sandbox.AddBody(handle, PhysicsBodyType.Click);
            return (rope, end, handle);
        });
        _island.Step(2);
        return parts;
    }
}
