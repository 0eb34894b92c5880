namespace Marrowvale.Content.Building;

/// <summary>A person who is let go on the ship's hull comes down on deck, not in the water before it.</summary>
internal sealed class ComesAboard : InteractableObject
{
    private const float HalfLength = 3.8f;
    private const float ChestHeight = 0.65f;
    private const float AboveDeck = 0.5f;

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        if (
            Get<BehaviourModelBase>()?.GetCurModel() is not StandardGravityPlacementModel
            || DestinationManager.Instance.m_Ship.OrNull() is not { } ship
            || Node.IsWithin(ship)
            || ship.Find("Deck/Boarding") is null
        )
        {
            return;
        }
        var planks = ship["Deck/Boarding"].GetBelow<PolygonCollider>()!;
        var (deck, feet) = (Rect.Around(planks.Points), Node.Position - planks.Node.Position);
        var chest = feet.Y + ChestHeight * Get<ObjectBottom>()!.GetLeviathanHeight();
        if (Math.Abs(feet.X) < HalfLength && chest > deck.Bottom && feet.Y < deck.Top + AboveDeck)
        {
            var aboard = new Vec3(Maths.Clamp(feet.X, deck.Left, deck.Right), deck.Top + AboveDeck, feet.Z);
            AddInteraction(this, this, () => this.FallFrom(planks.Node.Position + aboard), BeforeFeet.LastOfAll - 1);
        }
    }
}
