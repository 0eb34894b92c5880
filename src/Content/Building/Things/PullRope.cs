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
        var rope = prop.Add<StaticVerletSystem>(it => (it.m_Gravity, it.m_UseStandBy) = (new(0, -0.01f), true));
        var weight = prop["Weight"];
        var atoms = Chain(prop.Root, weight.LocalPosition.XY);
        weight.SetParent(atoms[^1]);
        weight.Add<RotationFromTransforms>(turn => (turn.m_Center, turn.m_Direction) = (atoms[^1], atoms[0]));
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
            atoms[i].Add<VerletAtom>(atom => (atom.Stable, atom.m_Inertion) = (i == 0, 0.97f));
            if (i > 0)
            {
                atoms[i]
                    .Add<VerletDistanceConstrain>(link =>
                        (link.m_TA, link.m_TB, link.m_Tensile) = (atoms[i - 1], atoms[i], 0.5f)
                    );
            }
        }
        return atoms;
    }

    private static void AddGrip(Prop prop, VerletSystem rope, Node end, SoundType letGo)
    {
        var grip = new Node("Grip", prop) { Position = end.Position };
        var range = prop["Range"].Add<PolygonCollider>(outline => outline.Points = prop.Art["Range"].Outline);
        var pull = grip.Add<PolygonLimitedVerletController>(it =>
            (it.m_A, it.m_System, it.m_Speed, it.m_Polygon) = (end.Get<VerletAtom>()!, rope, PullSpeed, range)
        );
        grip.Add<VerletInteractableObject>(it => it.m_Controller = pull);
        grip.Add<VerletDynamicBehaviourModel>(drag =>
            (drag.m_Origin, drag.m_Distance) = (prop.Root, end.LocalPosition.Length)
        );
        grip.Add<AudioOnUp>(release => release.m_Sound = letGo);

        // The body swings with the weight, so that a finger finds it where it is seen.
        var body = Bodies.Shaped(prop["Weight"], prop.Art["Weight"], PhysicsBodyType.Click, grip);
        body.Node.Add<UpdateColliderWhenVisible>(follow => follow.m_Body = body);
    }

    private static void Draw(Node line, Node[] atoms, Rgba colour)
    {
        var view = line.Add<LineView>(it => (it.Width, it.Colour) = (Thickness, colour));
        line.Add<LineOnVerlet>(it =>
        {
            // The first and the last marker only steer the curve.
            it.m_Transforms = [atoms[0], .. atoms, atoms[^1]];
            (it.m_LineRenderer, it.m_Material, it.m_HermitePointsCount) = (view, new(), 4);
        });
    }
}
