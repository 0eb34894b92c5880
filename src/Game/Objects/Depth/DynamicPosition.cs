namespace Marrowvale.Game.Objects.Depth;

/// <summary>The depth of a movable object, which its placement models register while it falls or rests.</summary>
public class DynamicPosition : PositionBase;
