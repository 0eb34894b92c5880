namespace Marrowvale.Game.Characters;

/// <summary>The states of a character, who stands in a pool where a toy would bob.</summary>
public class CharacterBehaviourModel : StandardDynamicBehaviourModel
{
    public const string IdleAfterMountOrSnap = "IdleAfterMountOrSnap";
    public const string BallCatching = "BallCatching";
    public const string Stand = "Stand";

    public CharacterBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(InputCharacterDraggingPlacementModel));
        AddRestingStates(this);
        Add(BallCatching, typeof(UniversalCatchPlacementModel));
        Add(Stand, typeof(CharacterIdleStandingPlacementModel));
    }

    /// <summary>The rows that walking and flying characters share.</summary>
    internal static void AddRestingStates(BehaviourModelBase table)
    {
        table.Add(PlacementStates.Snap, typeof(CharacterSnapPlacementModel));
        table.Add(IdleAfterMountOrSnap, typeof(CharacterIdleAfterMountOrSnapPlacementModel));
        table.Add(PlacementStates.IdleAfterMount, typeof(CharacterIdleAfterMountOrSnapPlacementModel));
        table.Add(PlacementStates.IdleAfterSnap, typeof(CharacterIdleAfterMountOrSnapPlacementModel));
        table.Add(PlacementStates.IdleGround, typeof(CharacterIdleStandingPlacementModel));
        table.Add(PlacementStates.IdlePool, typeof(CharacterIdleStandingPlacementModel));
        table.Add(PlacementStates.IdleOcean, typeof(CharacterIdleOceanPlacementModel));
        table.Add(PlacementStates.IdleClouds, typeof(CharacterIdleCloudsPlacementModel));
    }
}
