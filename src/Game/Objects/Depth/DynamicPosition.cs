namespace Marrowvale.Game.Objects;

/// <summary>The depth of a movable object, which its placement models register while it falls or rests.</summary>
public class DynamicPosition : PositionBase;
