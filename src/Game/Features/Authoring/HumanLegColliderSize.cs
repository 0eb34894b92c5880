/*
 * Sets one capsule radius on four fixed leg nodes of each listed character, so three characters
 * give twelve changes.
 */
namespace Marrowvale.Game.Features;

/// <summary>Authoring: gives the leg bodies of several characters one radius.</summary>
public class HumanLegColliderSize : Component
{
    private const string Body = "Scaler/Model/Body1/";

    /// <summary>
    /// Paths below Body; each must lead to a node that carries a capsule.
    /// </summary>
    private static readonly string[] Legs =
    [
        "LeftLeg1 1",
        "LeftLeg1 1/LeftLeg2 1",
        "RightLeg1 1",
        "RightLeg1 1/RightLeg2 1",
    ];

    public List<Node> m_Humands = [];
    public float m_Radius = 0.14f;

    public void Widen()
    {
        foreach (var leg in m_Humands.SelectMany(human => Legs.Select(path => human[Body + path])))
        {
            leg.Get<PhysicsCapsule>()!.SetRadius(m_Radius);
        }
    }
}
