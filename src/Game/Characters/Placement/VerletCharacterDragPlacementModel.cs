namespace Marrowvale.Game.Characters;

/// <summary>The drag of a character that trails ropes. It moves as any character does; the ropes follow by themselves.</summary>
public class VerletCharacterDragPlacementModel : InputCharacterDraggingPlacementModel;
