namespace Marrowvale.Game.Runtime;

/// <summary>What a body is for. Every query names one role, so bodies of other roles never get in the way.</summary>
public enum PhysicsBodyType
{
    Click = 0,
    MountHolder = 1,
    Mount = 2,
    SnapperHolder = 3,
    Snapper = 4,

    /// <summary>Meets others of its role while it is dragged.</summary>
    DynamicInteraction = 5,

    /// <summary>Meets others of its role when it is released.</summary>
    StaticInteraction = 6,
    Others = 7,

    /// <summary>Tells its object when it comes into view and when it leaves.</summary>
    Animation = 8,
    Camera = 9,
    Sharpener = 10,
    SharpeningEdge = 11,

    /// <summary>Hides what lies behind it from touches and from released things.</summary>
    InteractionBlock = 12,
    InteractionBlockInvertDirection = 13,
    Lawn = 14,
    LawnMover = 15,
    CleanHand = 16,
    Undefined = 17,
    BallCollider = 18,
    BubblesTarget = 19,
    BubblesSource = 20,
    Coloring = 21,
    ScissorCutTarget = 22,
    ScissorCutSource = 23,
}
