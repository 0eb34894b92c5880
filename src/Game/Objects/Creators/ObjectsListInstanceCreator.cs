namespace Marrowvale.Game.Objects.Creators;

/// <summary>A pile of several kinds of things, given in turn.</summary>
public class ObjectsListInstanceCreator : ObjectInstanceCreator;
