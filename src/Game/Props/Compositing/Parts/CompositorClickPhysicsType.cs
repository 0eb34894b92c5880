namespace Marrowvale.Game.Props;

/// <summary>Which kit a touch shape belongs to.</summary>
public enum CompositorClickPhysicsType
{
    Dragon = 0,
    DragonsHouse = 1,
    Ship = 2,
    Snowman = 3,
}
