namespace Marrowvale.Content.Building;

/// <summary>A person who is let go on the ship's hull comes down on deck, not in the water before it.</summary>
internal sealed class ComesAboard : InteractableObject
{
    private const float CurledEnd = 0.9f;
    private const float ChestHeight = 0.65f;
    private const float AboveDeck = 0.5f;

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        var hull = DestinationManager.Instance.m_Ship.OrNull()?.Find("Deck/Boarding")?.GetBelow<PolygonCollider>();
        var feet = Node.Position;
        var chest = ChestHeight * Get<ObjectBottom>()!.GetLeviathanHeight();
        if (
            hull?.Bounds.XY is { } deck
            && feet.X > deck.Left - CurledEnd
            && feet.X < deck.Right + CurledEnd
            && feet.Y + chest > deck.Bottom
            && feet.Y < deck.Top + AboveDeck
        )
        {
            var aboard = new Vec3(Maths.Clamp(feet.X, deck.Left, deck.Right), deck.Top + AboveDeck, feet.Z);
            AddInteraction(this, this, () => this.FallFrom(aboard), BeforeFeet.LastOfAll - 1);
        }
    }
}
