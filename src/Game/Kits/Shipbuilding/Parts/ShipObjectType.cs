namespace Marrowvale.Game.Kits;

/// <summary>Says which part of a ship an object is, and knows its own touch shapes.</summary>
public class ShipObjectType : CompositorObjectTypeBase
{
    public ShipViewType m_Type;

    /// <summary>It is a ghost that marks an empty slot.</summary>
    public bool m_Template;

    private readonly List<PhysicsBody> m_OwnedBodies = [];

    public override void OnCreate()
    {
        RunChildsObjectScope<PhysicsBody>(body =>
        {
            if (body.IsShipShape(PhysicsBodyType.Click))
            {
                m_OwnedBodies.Add(body);
            }
        });
        SetRooted();
    }

    public override int GetObjectTypeInt() => (int)m_Type;

    public override bool IsTemplatePart() => m_Template;

    public ShipViewType GetObjectType() => m_Type;

    /// <summary>Makes the part a thing to touch by itself.</summary>
    public void SetRooted() => m_OwnedBodies.ForEach(body => body.SetRoot(Node));
}
