namespace Marrowvale.Content.Building;

/// <summary>The words for ropes that swing and can be pulled.</summary>
internal static class RopeWords
{
    private const float LongestLink = 0.4f;
    private const float GravityPerStep = 0.01f;
    private const float Inertia = 0.97f;
    private const int Passes = 14;
    private const float PullSpeed = 20;
    private const float Stretch = 1.06f;
    private const float Thickness = 0.09f;
    private const float Outline = 0.06f;
    private const int PointsPerLink = 4;

    /// <summary>Hangs a rope along the line "Rope", with the part "Handle" at its lower end.</summary>
    /// <returns>The node that hears of fingers on the handle.</returns>
    public static Node AddRope(
        this Thing thing,
        Rgba colour,
        Rgba outline,
        float thickness = Thickness,
        float stretch = Stretch
    )
    {
        var anchor = thing["Rope"];
        var line = thing.Art["Rope"].Outline;
        var system = anchor.Add<StaticVerletSystem>(Hang);
        var atoms = AddAtoms(anchor, line[0], line[^1]);
        AddLine(anchor, atoms, outline, thickness + Outline);
        AddLine(anchor, atoms, colour, thickness);

        var grip = AddGrip(system, atoms, Vec2.Distance(line[0], line[^1]) * stretch);
        var handle = thing["Handle"];
        handle.SetParent(atoms[^1]);
        handle.Add(() => new RotationFromTransforms { m_Center = atoms[^1], m_Direction = atoms[^2] });
        Bodies.Shaped(handle, thing.Art["Handle"], PhysicsBodyType.Click, grip);

        system.SaveDefaultState();
        return grip;
    }

    /// <summary>Hangs two ropes along the lines "LeftRope" and "RightRope", with their lower ends kept apart.</summary>
    /// <returns>The two ends, and the node that is to hear of fingers on what hangs between them.</returns>
    public static (Node Left, Node Right, Node Grip) HangsOnTwoRopes(this Thing thing, Rgba colour, Rgba outline)
    {
        var system = thing.Add<StaticVerletSystem>(Hang);
        var left = Rope("LeftRope");
        var right = Rope("RightRope");
        right[^1]
            .Add(() =>
                new VerletDistanceConstrain
                {
                    m_TA = left[^1],
                    m_TB = right[^1],
                    m_Tensile = 0.5f,
                }
            );
        var grip = AddGrip(system, left, thing.Art["LeftRope"].Bounds.Height);
        system.SaveDefaultState();
        return (left[^1], right[^1], grip);

        Node[] Rope(string name)
        {
            var line = thing.Art[name].Outline;
            var atoms = AddAtoms(thing[name], line[0], line[^1]);
            AddLine(thing[name], atoms, outline, Thickness + Outline);
            AddLine(thing[name], atoms, colour, Thickness);
            return atoms;
        }
    }

    /// <summary>An unseen, weightless atom that a finger can pull about within reach of an anchor.</summary>
    /// <returns>The node that is to hear of that finger.</returns>
    public static Node AddTether(this Node anchor, Vec3 rest, float reach)
    {
        var system = anchor.Add(() => new StaticVerletSystem { m_UseStandBy = true });
        var end = anchor.MarkAt("Atom", rest).Add<VerletAtom>().Node;
        var grip = AddGrip(system, [anchor, end], reach);
        system.SaveDefaultState();
        return grip;
    }

    /// <summary>A loose string that hangs from a part of a toy, and trails behind when that is carried.</summary>
    public static DynamicVerletSystem Trails(this Node anchor, float length, Rgba colour)
    {
        var system = anchor.Add<DynamicVerletSystem>(Hang);
        system.m_UseStandBy = false;
        system.m_InitialScaleOne = true;
        AddLine(anchor, AddAtoms(anchor, Vec2.Zero, Vec2.Down * length), colour, Thickness);
        system.SaveDefaultState();
        return system;
    }

    /// <summary>Lays a stretchy hose along the curve "Hose". Both ends are pinned; the caller leads the far one.</summary>
    /// <remarks>Call <see cref="VerletSystem.SaveDefaultState"/> once that end is arranged.</remarks>
    public static (VerletSystem System, VerletAtom End) AddHose(this Thing thing, Rgba colour, Rgba outline)
    {
        const int Links = 9;
        const float Width = 0.12f;
        const float Weight = 4;
        var anchor = thing["Hose"];
        var curve = thing.Art["Hose"].Outline;
        var system = thing.Add<StaticVerletSystem>(Hang);
        system.m_Gravity *= Weight;
        var atoms = AddAtoms(
            anchor,
            [.. Enumerable.Range(0, Links + 1).Select(i => curve[i * (curve.Length - 1) / Links])]
        );

        // A line stops a step short of its last marker, which would show when the hose is stretched.
        AddLine(anchor, [.. atoms, atoms[^1]], outline, Width + Outline);
        AddLine(anchor, [.. atoms, atoms[^1]], colour, Width);
        thing.Add(() => new HoseReel { Links = anchor.GetAllBelow<VerletDistanceConstrain>(includeInactive: true) });
        var end = atoms[^1].Get<VerletAtom>()!;
        end.Stable = true;
        return (system, end);
    }

    /// <summary>Draws a straight wire or rod from a node to another, wherever the two go.</summary>
    public static void StretchesTo(this Node start, Node end, Rgba colour, float width)
    {
        var view = start.Add(() => new LineView { Colour = colour, Width = width });
        start.Add(() =>
            new LineOnTransforms
            {
                m_LineRenderer = view,
                m_HermitePointsCount = 1,
                m_Transforms = [start, start, end, end],
            }
        );
    }

    private static void Hang(VerletSystem rope)
    {
        rope.m_Gravity = Vec3.Down * GravityPerStep;
        rope.m_Iterations = Passes;
        rope.m_UseStandBy = true;
    }

    private static Node[] AddAtoms(Node anchor, Vec2 top, Vec2 end)
    {
        var links = (int)MathF.Ceiling(Vec2.Distance(top, end) / LongestLink);
        return AddAtoms(anchor, [.. Enumerable.Range(0, links + 1).Select(i => Vec2.Lerp(top, end, (float)i / links))]);
    }

    private static Node[] AddAtoms(Node anchor, Vec2[] places)
    {
        var atoms = new Node[places.Length];
        for (var i = 0; i < places.Length; i++)
        {
            atoms[i] = new Node($"Atom{i}", anchor) { LocalPosition = places[i] };
            atoms[i].Add(() => new VerletAtom { Stable = i == 0, m_Inertion = Inertia });
            if (i > 0)
            {
                atoms[i]
                    .Add(() =>
                        new VerletDistanceConstrain
                        {
                            m_TA = atoms[i - 1],
                            m_TB = atoms[i],
                            m_Tensile = 0.5f,
                        }
                    );
            }
        }

        return atoms;
    }

    private static void AddLine(Node anchor, Node[] atoms, Rgba colour, float width)
    {
        var node = new Node(anchor.FreeName("Line"), anchor);
        var view = node.Add(() =>
            new LineView
            {
                Colour = colour,
                StartWidth = width,
                EndWidth = width,
            }
        );

        // The curve needs a point before its first and after its last.
        node.Add(() =>
            new LineOnVerlet
            {
                m_LineRenderer = view,
                m_HermitePointsCount = PointsPerLink,
                m_Transforms = [atoms[0], .. atoms, atoms[^1]],
            }
        );
    }

    private static Node AddGrip(VerletSystem system, Node[] atoms, float reach)
    {
        var grip = system.Node.MarkAt("Grip", atoms[^1].Position);
        var controller = grip.Add(() =>
            new VerletController
            {
                m_A = atoms[^1].Get<VerletAtom>()!,
                m_System = system,
                m_Speed = PullSpeed,
                m_LimitTransform = atoms[0],
                m_LimitDistance = reach,

                // A load stretches its ropes beyond that at rest, and is not to leap up at a touch.
                m_SecondaryLimitation = false,
            }
        );
        grip.Add(() => new VerletInteractableObject { m_Controller = controller });
        grip.Add(() => new VerletDynamicBehaviourModel { m_Origin = atoms[0], m_Distance = reach });
        return grip;
    }
}
