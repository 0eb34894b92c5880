using Marrowvale.Game.Kits;

namespace Marrowvale.Content.Building;

/// <summary>Makes a toy into a ride, which flies for as long as somebody is on it.</summary>
internal static class RideWords
{
    public const string Parked = "Parked";
    public const string Flying = "Flying";

    /// <summary>How much further than a dragon it goes.</summary>
    private const float ShipsReach = 3;

    /// <summary>What glides further was flicked, and goes where it was sent.</summary>
    private const float LongestGlide = 2;
    private const float FarBelow = 3;
    private const float HighUp = 2.5f;
    private const float SamePond = 0.5f;

    /// <summary>A plain ride; see <see cref="Ride{TSeat, TMount}"/>.</summary>
    public static Toy Ride(this Toy toy, string pose, SoundType motor, MotionClip? flying = null) =>
        toy.Ride<ScateboardSnapperHolder, RideMount>(pose, motor, flying);

    /// <summary>A ride whose seat and mount are classes of its own; <c>Get</c> them afterwards to set their fields.</summary>
    /// <param name="toy">
    /// A toy of a <see cref="LeviathanInertionBehaviourModel"/>, drawn in the groups "Model/Rotator", which bob and
    /// lean, with a marker "Spot" in them.
    /// </param>
    /// <param name="pose">The rider's.</param>
    /// <param name="motor">The loop that sounds in the air.</param>
    /// <param name="flying">The clip that loops in the air, on parts of "Rotator".</param>
    public static Toy Ride<TSeat, TMount>(this Toy toy, string pose, SoundType motor, MotionClip? flying = null)
        where TSeat : ScateboardSnapperHolder, new()
        where TMount : Mount, new()
    {
        var (model, rotator) = (toy["Model"], toy["Rotator"]);
        var flier = (LeviathanInertionBehaviourModel)toy.Behaviour;
        (flier.m_ModelTransform, flier.m_RotatorTransform) = (model, rotator);
        flier.m_Snapper = toy.AddSeat<TSeat>(
            pose,
            seat => (seat.m_Model, seat.m_Rot, seat.m_Emotion) = (model, rotator, ExpressionType.Laugh)
        );
        if (flier is MotorRideBehaviourModel motored)
        {
            (motored.m_AudioType, motored.m_IdleAnimationName, motored.m_FlyAnimationName) = (motor, Parked, Flying);
            motored.m_Animation = flying is null ? null : rotator.CanPlay(new MotionClip(Parked), flying.Copy(Flying));
        }
        var isHat = typeof(TMount).IsAssignableTo(typeof(HatMount));
        return toy.Worn<Toy, TMount>(mark: isHat ? WearWords.HatMark : CharacterTriggerBody.Mark);
    }

    /// <summary>It glides on to where it and its rider hide nobody.</summary>
    public static void GlideInSight(Node ride, LeviathanInertionGravityPlacementModel glide)
    {
        var (here, lowest) = (ride.Position, HoverFrom(ride, glide, Vec3.Down * FarBelow));
        var highest = new Dictionary<int, float>();
        var place = Crowd.PlaceInAir(
            ride,
            // One that has just been mounted is still as far back as it lay.
            here.WithZ(lowest.Z),
            intoZone: to => to with { Y = MathF.Max(MathF.Min(to.Y, HighestAt(to.X)), lowest.Y) },
            rises: true
        );
        glide.GoOn((place - here).XY);

        // It sinks to just above a pond, however high it comes.
        float HighestAt(float x)
        {
            var column = (int)MathF.Round((x - here.X) / SamePond);
            if (!highest.TryGetValue(column, out var top))
            {
                var above = new Vec3(column * SamePond, lowest.Y + HighUp - here.Y);
                var hover = HoverFrom(ride, glide, above).Y;
                highest[column] = top = hover < lowest.Y + HighUp - SamePond ? hover : float.MaxValue;
            }
            return top;
        }
    }

    /// <summary>The same for one that has just taken off.</summary>
    public static void GlideInSight(Node ride)
    {
        if (
            ride.Get<BehaviourModelBase>()?.GetCurModel() is LeviathanInertionGravityPlacementModel glide
            && ride.Get<ScateboardSnapperHolder>() is { } seat
            && seat.GetAnySnappedSnapper() is { } rider
        )
        {
            // Whoever is being lifted into the seat will be seen there, and as high up as it flies.
            var here = rider.Node.LocalPosition;
            rider.Node.LocalPosition = rider.GetPositionOffset(seat);
            var motion = ride.Get<MotorRideBehaviourModel>()?.m_Animation;
            motion?.Sample(Flying, 0);
            GlideInSight(ride, glide);
            motion?.Sample();
            rider.Node.LocalPosition = here;
        }
    }

    /// <summary>The same for a built ship, within the zone of its floor.</summary>
    public static void GlideInSight(Node ship, ConstructableShipIdlePlacementModel glide)
    {
        var halt = glide.GetHalt().WithZ(ship.Position.Z);
        if (glide.GetGlide().Length < LongestGlide)
        {
            glide.GoOn((Crowd.PlaceInAir(ship, halt, ShipsReach, glide.IntoZone) - halt).XY);
        }
    }

    /// <summary>Where the ground keeps it if it glides so far.</summary>
    private static Vec3 HoverFrom(Node ride, LeviathanInertionGravityPlacementModel glide, Vec3 way)
    {
        var held = glide.OwnGamePosition;
        glide.OwnGamePosition = held + way;
        var hover = StandardGravityPlacementModel.GetFallPositionNoShip(
            glide,
            ride.Get<DynamicObject>(),
            leviathan: true
        );
        glide.OwnGamePosition = held;
        return hover.Position;
    }
}
