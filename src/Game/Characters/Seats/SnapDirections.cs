namespace Marrowvale.Game.Characters;

/// <summary>Reads a holder's direction as a dragger's flag.</summary>
public static class SnapDirections
{
    /// <summary>Whether it means facing right; none when either way will do.</summary>
    public static bool? Flip(this HorseSnapDirection direction) =>
        direction == HorseSnapDirection.Any ? null : direction == HorseSnapDirection.Right;

    /// <summary>Turns a creature to face that way.</summary>
    public static void Turn(this HorseSnapDirection direction, Component creature)
    {
        if (direction.Flip() is { } flip)
        {
            creature.Face(flip);
        }
    }

    /// <summary>Mirrors a creature, or not.</summary>
    public static void Face(this Component creature, bool flip) =>
        AdvancedBehaviour_Old.StaticRun<FlipObjectDragger>(creature, dragger => dragger.SetFlip(flip));
}
