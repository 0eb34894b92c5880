namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The geometry of a hop from one point of a track to the next.</summary>
public static class TrackHops
{
    public static float Length(Node from, Node to) => Vec2.Distance(from.Position.XY, to.Position.XY);

    /// <summary>In degrees, clockwise from straight up.</summary>
    public static float Heading(Node from, Node to) => Vectors.Angle(to.Position.XY - from.Position.XY);

    /// <summary>Sits an animal exactly on a point, upright and at its own size.</summary>
    public static void PutOn(Node animal, Node point)
    {
        animal.SetParent(point);
        SceneObjectHelper.Identity(animal);
        AdvancedBehaviour_Old.StaticRunChilds<PhysicsBody>(animal, body => body.Refresh());
    }

    /// <summary>Sits an animal on a point and slides it to the next, under which it hangs from now on.</summary>
    public static TweenAdaptive Start(Node animal, Node from, Node to, float speed, NoArgumentDelegate arrived)
    {
        PutOn(animal, from);
        animal.SetParent(to);
        animal.LocalScale = Vec3.One;
        return TweenAdaptive
            .Begin(animal)
            .Stop()
            .LocalPosition(Vec3.Zero, Length(from, to) / speed)
            .FinishMethod(arrived)
            .Go();
    }

    /// <summary>Adds a turn to the hop that has just begun, starting from the way the animal leant before it.</summary>
    public static TweenAdaptive Turn(Node animal, Vec3 before, float degrees, float seconds)
    {
        animal.LocalAngles = before;
        return TweenAdaptive.Begin(animal).LocalRotation(new(0, 0, degrees), seconds);
    }
}
