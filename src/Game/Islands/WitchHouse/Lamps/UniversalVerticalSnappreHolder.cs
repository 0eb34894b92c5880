namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A wall hook on which a thing hangs upright and idle until it is taken down.</summary>
public class UniversalVerticalSnappreHolder : TransformMustSnapperHolder
{
    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Run<FlipObjectDragger>(dragger => dragger.SetFlip(false));
        EnableContacts(snapper, false);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        EnableContacts(snapper, true);
    }

    private void EnableContacts(Snapper snapper, bool enabled) =>
        snapper.RunChilds<PhysicsBody>(body =>
        {
            if (body.m_BodyType != PhysicsBodyType.Click)
            {
                body.EnableBy(enabled, this.HashKey());
            }
        });
}
