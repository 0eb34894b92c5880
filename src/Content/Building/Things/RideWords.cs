namespace Marrowvale.Content.Building;

/// <summary>Makes a toy into a ride, which flies for as long as somebody is on it.</summary>
internal static class RideWords
{
    public const string Parked = "Parked";
    public const string Flying = "Flying";

    /// <summary>A plain ride; see <see cref="Ride{TSeat, TMount}"/>.</summary>
    public static Toy Ride(this Toy toy, string pose, SoundType motor, MotionClip? flying = null) =>
        toy.Ride<ScateboardSnapperHolder, ScateboardMount>(pose, motor, flying);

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
        var model = toy["Model"];
        var rotator = toy["Rotator"];
        var flier = (LeviathanInertionBehaviourModel)toy.Behaviour;
        flier.m_ModelTransform = model;
        flier.m_RotatorTransform = rotator;
        flier.m_Snapper = toy.AddSeat(
            pose,
            () =>
                new TSeat
                {
                    m_Model = model,
                    m_Rot = rotator,
                    m_Emotion = ExpressionType.Laugh,
                }
        );
        if (flier is MotorRideBehaviourModel motored)
        {
            motored.m_AudioType = motor;
            motored.m_IdleAnimationName = Parked;
            motored.m_FlyAnimationName = Flying;
            motored.m_Animation = flying is null ? null : rotator.CanPlay(new MotionClip(Parked), flying.Copy(Flying));
        }
        var isHat = typeof(TMount).IsAssignableTo(typeof(HatMount));
        return toy.Worn(() => new TMount(), mark: isHat ? WearWords.HatMark : CharacterTriggerBody.Mark);
    }
}
