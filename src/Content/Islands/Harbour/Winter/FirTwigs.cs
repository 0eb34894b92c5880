/*
 * Takes the place that the base holder gives a dropped toy and adds a step chosen by TwigRoom,
 * which is told of the toys already hanging, the toys in front of the tree and the tree's own
 * colliders.
 */
using Marrowvale.Game.Islands.Harbour;

namespace Marrowvale.Content.Islands.Harbour;

/// <summary>
/// A Christmas tree on which a bauble goes a little aside rather than hang right before another, or behind a present.
/// </summary>
internal sealed class FirTwigs : XMasTreeSnapperHolder
{
    private const float Around = 4;

    protected override Vec3 LetGoAt(Snapper snapper)
    {
        var place = base.LetGoAt(snapper);
        if (snapper.TappedAt is not null)
        {
            return place;
        }
        var middle = Faces.DrawnArea(snapper.Node).Center;
        var twigs = Array.FindAll(
            Node.GetAllBelow<PhysicsBody>(),
            body => body.m_BodyType == PhysicsBodyType.SnapperHolder
        );
        // Steps are tried from the middle of the drawn toy, not from its node, so a step is on the
        // twigs when the picture's centre lands on a SnapperHolder body.
        return place
            + TwigRoom.StepAside(
                snapper.Node,
                GetSnappedSnappers().OfType<Snapper>().Concat(InFront()),
                step => Array.Exists(twigs, body => body.Collides(middle + step))
            );
    }

    /// <summary>
    /// A smaller Z is nearer the viewer. Toys below the tree's own node are left out here, and the
    /// distance is measured without depth.
    /// </summary>
    private IEnumerable<Snapper> InFront() =>
        DestinationManager
            .Instance.m_GameWorldRoot.GetAllBelow<Snapper>()
            .Where(thing =>
                thing.Node.Position.Z < Node.Position.Z
                && !thing.Node.IsWithin(Node)
                && Vec2.Distance(thing.Node.Position.XY, Node.Position.XY) < Around
            );
}
