namespace Marrowvale.Game.Islands.Castle;

/// <summary>A slice for a sandwich. Once it is built in, it can no longer be touched on its own.</summary>
public class SandwichS : Snapper
{
    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        if (snapperHolder is not SandwichSH)
        {
            return;
        }

        foreach (var body in GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            if (body.m_BodyType is PhysicsBodyType.Click or PhysicsBodyType.Mount or PhysicsBodyType.Snapper)
            {
                body.EnableBy(false, SandwichSH.BodyKey);
            }
        }
    }
}
