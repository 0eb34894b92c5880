namespace Marrowvale.Game.Objects.Ropes;

/// <summary>The drag of a character that trails ropes. It moves as any character does; the ropes follow by themselves.</summary>
public class VerletCharacterDragPlacementModel : InputCharacterDraggingPlacementModel;
