namespace Marrowvale.Content.Wardrobe;

/// <summary>Where a worn hat is. What belongs on the face below is also meant for it when it is let go there.</summary>
internal sealed class WornHatBody : PhysicsCapsule
{
    private const float Height = 1;

    /// <summary>Without a hat it leads nowhere, so that a mask can be put on a shelf above somebody.</summary>
    public override Node GetRoot() =>
        Node.GetAbove<CharacterBase>()?.GetBelow<HatTrigger>()?.GetMounted() == null ? Node : base.GetRoot();

    public static void AddTo(CharacterTrigger face, Vec3 brow, float radius)
    {
        var bottom = new Node("HatBody", face.Node) { LocalPosition = face.Node.ToLocal(brow).WithZ(0) };
        bottom.Add<WornHatBody>(body =>
        {
            (body.m_BodyType, body.m_Root, body.m_Radius) = (PhysicsBodyType.MountHolder, face.Node, radius);
            (body.m_AObject, body.m_BObject) = (bottom, new Node("End", bottom) { LocalPosition = new(0, Height) });
        });
    }
}
