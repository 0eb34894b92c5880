namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>A toy that play makes and takes away again, but that no finger can pick up. Its parts may answer a touch.</summary>
internal sealed class Untouchable(ArtPart art, Type behaviour) : Toy(art, behaviour)
{
    public override Node Finish()
    {
        base.Finish();
        foreach (
            var body in Root.GetAllBelow<PhysicsBody>()
                .Where(body => body.m_BodyType == PhysicsBodyType.Click && body.GetRoot() == Root)
        )
        {
            body.Node.DestroyNow();
        }

        return Root;
    }
}
