namespace Marrowvale.Game.Objects;

/// <summary>A pile of several kinds of things, given in turn.</summary>
public class ObjectsListInstanceCreator : ObjectInstanceCreator;
