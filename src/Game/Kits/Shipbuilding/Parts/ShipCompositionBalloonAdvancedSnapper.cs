namespace Marrowvale.Game.Kits;

/// <summary>A long balloon, whose wires hang straight down onto the hull and are drawn in when it is taken off.</summary>
public class ShipCompositionBalloonAdvancedSnapper : ShipCompositionBalloonSnapper
{
    protected override void ShowWire(Node start, Node end, bool shown)
    {
        if (!shown)
        {
            end.Position = start.Position;
        }
    }

    protected override Vec3 StartOver(Vec3 start, Vec3 anchor) => anchor.WithY(start.Y);
}
