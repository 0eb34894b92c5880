namespace Marrowvale.Content.Characters;

/// <summary>The top of a bed. Folded clothes lie there like anything else.</summary>
internal sealed class Quilt : HeadSparingHolder
{
    /// <summary>Beside somebody's middle, a wing or an arm is no reason to refuse what comes down on the bed.</summary>
    private const float OfWidth = 0.35f;

    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        (snapper.Node.Has<Clothes>() || base.CanSnapOnlyObjectTest(snapper)) && !IsForSomebodyBefore(snapper.Node);

    /// <summary>What is let go on who stands before the bed, and finds no hand free, isn't meant for the bed.</summary>
    private bool IsForSomebodyBefore(Node thing)
    {
        var middle = Faces.DrawnArea(thing).Center;
        return DestinationManager
            .Instance.m_GameWorldRoot.GetAllBelow<CharacterBase>()
            .Any(person =>
                person.Node.Position.Z < Node.Position.Z
                && person.Get<BehaviourModelBase>()?.GetCurModelType() == PlacementStates.IdleGround
                && Faces.DrawnArea(person.Node) is var body
                && body.Contains(middle)
                && Math.Abs(middle.X - body.Center.X) < OfWidth * body.Width
            );
    }

    public static void Cover(Thing blanket, float widest) =>
        blanket.AddHolder<Quilt>(quilt => quilt.m_AcceptableWidth = widest, new() { m_SnapSound = DropSounds.Clothes });
}
