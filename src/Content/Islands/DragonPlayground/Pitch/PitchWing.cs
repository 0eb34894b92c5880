/*
 * Fits out the ball game wing once PlaygroundIsland.Build has added it from Drawing. Furnish sets
 * the drawn parts moving, adds the arena, and puts people and toys on spots which it finds by name
 * in the drawing.
 */
using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Content.Islands.DragonPlayground;

/// <summary>The arena of the ball game, between a snack stall and the winners' corner.</summary>
internal static class PitchWing
{
    public static ArtSheet Drawing => PlaygroundIsland.Sheet("Pitch/Pitch");

    public static void Furnish(Floor wing)
    {
        // Only the direct children of the drawing are passed on here, each with the node made for
        // it.
        foreach (var part in wing.Art.Children)
        {
            Liveliness.SetMoving(wing.NodeOf(part), part);
        }

        Arena.AddTo(wing);
        wing.Prop("PennantBarrel").Gives(Handhelds.Pennant);
        Bodies.Shaped(wing["CabinetShine"], wing.Art["CabinetShine"], PhysicsBodyType.CleanHand, wing["CabinetShine"]);

        wing.Put(Players.Goalie, at: "KeeperSpot");
        wing.Put(People.Grandpa, at: "Stands/Chair1/Spot").Held();
        wing.Put(People.Girl, at: "Stands/Chair4/Spot").Held();
        wing.Put(Nursery.Teddy, at: "ChampionSpot");
        wing.Put(Trophies.WinnersCup, at: "CupSpot").With<RovidavCupStickers>(new IntMicroSaveData { ValueI = 3 });
    }
}
