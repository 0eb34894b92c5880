using Marrowvale.Game.Kits;

namespace Marrowvale.Playthroughs.Islands.SkySailorVillage;

/// <summary>Ways round the shipyard that its tests share.</summary>
internal static class Shipyard
{
    public const string Button = "ShipButton";
    public const string Ship = "SkyShip";

    public static Playtest Arrive() => Playtest.OnIsland(Worlds.SkySailorVillage, floor: 1);

    /// <summary>The names of a ship's parts and ghosts, without their common start.</summary>
    public static string Parts(this Node ship) =>
        string.Join(
            ' ',
            ship.GetAllBelow<ShipObjectType>(includeInactive: true)
                .Select(part => RegistratorNamesAndIds.TruncateId(part.Name)["Ship".Length..])
                .Order()
        );

    extension(Playtest play)
    {
        public Node Docked => play.Find($"ShipDock/{Ship}");

        /// <summary>The ship that starts at the mooring.</summary>
        public Node Whale => play.Find("ShipWhale").GetAbove<ShipCompositionRootSnapper>(includeInactive: true)!.Node;

        public void CloseDock()
        {
            play.CloseKit();
            play.RunUntil(() => play.Find("ShipDock")["Lift"].LocalPosition.Y < 0.001f);
            play.Run(1.5f);
        }

        /// <summary>Takes a ship by its hull, moves its origin to a point of the view and holds it still there.</summary>
        public void Fly(Node ship, Vec2 to)
        {
            play.Press(ship.Position.XY + new Vec2(1, -0.6f));
            Assert.Equal(ship, play.HeldBy());
            play.FingerMove(play.OnScreen(to + new Vec2(1, -0.6f)), 0.4f);
            play.Run(0.3f);
        }
    }
}
