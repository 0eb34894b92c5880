namespace Marrowvale.Content.Building;

/// <summary>Hangs part of a prop on a rope, by which the child can pull it about and let it swing.</summary>
internal static class PullRope
{
    private const int Links = 6;
    private const float Thickness = 0.08f;
    private const float PullSpeed = 20;

    /// <summary>
    /// The rope runs from the prop's origin to that of the part "Weight". Outside the shape "Range" it resists.
    /// </summary>
    public static Prop Dangles(this Prop prop, Rgba colour, SoundType letGo)
    {
        var rope = prop.Add(() => new StaticVerletSystem { m_Gravity = new(0, -0.01f), m_UseStandBy = true });
        var weight = prop["Weight"];
        var atoms = Chain(prop.Root, weight.LocalPosition.XY);
        weight.SetParent(atoms[^1]);
        weight.Add(() => new RotationFromTransforms { m_Center = atoms[^1], m_Direction = atoms[0] });
        AddGrip(prop, rope, atoms[^1], letGo);
        Draw(new Node("Line", prop), atoms, colour);
        rope.SaveDefaultState();
        return prop;
    }

    private static Node[] Chain(Node hook, Vec2 end)
    {
        var atoms = new Node[Links + 1];
        for (var i = 0; i <= Links; i++)
        {
            atoms[i] = new Node($"Atom{i}", hook) { LocalPosition = end * i / Links };
            atoms[i].Add(() => new VerletAtom { Stable = i == 0, m_Inertion = 0.97f });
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

    private static void AddGrip(Prop prop, VerletSystem rope, Node end, SoundType letGo)
    {
        var grip = new Node("Grip", prop) { Position = end.Position };
        var range = prop["Range"].Add(() => new PolygonCollider { Points = prop.Art["Range"].Outline });
        var pull = grip.Add(() =>
            new PolygonLimitedVerletController
            {
                m_A = end.Get<VerletAtom>()!,
                m_System = rope,
                m_Speed = PullSpeed,
                m_Polygon = range,
            }
        );
        grip.Add(() => new VerletInteractableObject { m_Controller = pull });
        grip.Add(() => new VerletDynamicBehaviourModel { m_Origin = prop.Root, m_Distance = end.LocalPosition.Length });
        grip.Add(() => new AudioOnUp { m_Sound = letGo });

        // The body swings with the weight, so that a finger finds it where it is seen.
        var body = Bodies.Shaped(prop["Weight"], prop.Art["Weight"], PhysicsBodyType.Click, grip);
        body.Node.Add(() => new UpdateColliderWhenVisible { m_Body = body });
    }

    private static void Draw(Node line, Node[] atoms, Rgba colour)
    {
        var view = line.Add(() => new LineView { Width = Thickness, Colour = colour });
        line.Add(() =>
            new LineOnVerlet
            {
                // The first and the last marker only steer the curve.
                m_Transforms = [atoms[0], .. atoms, atoms[^1]],
                m_LineRenderer = view,
                m_Material = new(),
                m_HermitePointsCount = 4,
            }
        );
    }
}
