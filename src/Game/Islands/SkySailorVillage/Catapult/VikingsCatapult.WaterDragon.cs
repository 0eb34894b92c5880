/*
 * Plays out the end of a shot. Land compares the shot's X with that of the dragon's mouth and
 * picks one of three ends: a miss, food that is eaten, or another thing that is held and then spat
 * out to a random point. Each end starts a routine that finishes in ComeToRest, which returns the
 * arm to idle, sinks the dragon and enables the collider again. No flag tells that the mouth is
 * full: whatever has a behaviour model below m_DragonSnapPosition counts as held.
 */
using System.Collections;
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Islands.SkySailorVillage;

// The far end of a shot: the water dragon eats it, spits it ashore or misses it.
public partial class VikingsCatapult
{
    public const string InClip = "In";
    public const string OutClip = "Out";
    public const string EatClip = "Eat";
    public const string SpitClip = "Spit";
    private const float MouthReach = 0.8f;
    private const float MouthfulSeconds = 1.7f;
    private const float SpitSoundLead = 0.4f;
    private const float LowestSpit = 1.5f;
    private const float SwallowedScale = 0.5f;

    public ClipPlayer m_DragonAnimation = null!;
    public Node m_DragonSnapPosition = null!;
    public Node m_DragonCenterTransform = null!;
    public Node m_DragonLeftTransform = null!;
    public Node m_DragonRightTransform = null!;
    public Node[] m_WaterColliders = [];
    public PhysicsCapsule m_FallPlace = null!;

    /// <summary>
    /// Inactive nodes are searched too, so a held thing is still found while it is switched off.
    /// </summary>
    private BehaviourModelBase? InMouth() =>
        m_DragonSnapPosition.GetAllBelow<BehaviourModelBase>(includeInactive: true).FirstOrDefault();

    private void RaiseWaterDragon()
    {
        var r = Rng.Range(0f, 1f);
        // A random point between the two ends: r = 0.25 takes a quarter of the left position and
        // three quarters of the right.
        m_DragonCenterTransform.LocalPosition =
            m_DragonLeftTransform.LocalPosition * r + m_DragonRightTransform.LocalPosition * (1 - r);
        m_DragonAnimation.CrossFade(InClip, 0.5f);
    }

    private void SinkWaterDragon() => m_DragonAnimation.CrossFade(OutClip, 0.5f);

    private void Land()
    {
        // The water's colliders are off only while this method lets go of the shot and hands it
        // on.
        Array.ForEach(m_WaterColliders, water => water.SetActive(false));
        var shot = EndFlight();

        // A shot may have been plucked out of the air; the catapult must still come to rest.
        if (shot == null || MathF.Abs(shot.Node.Position.X - m_DragonSnapPosition.Position.X) >= MouthReach)
        {
            StartRoutine(ResetRoutine(0));
        }
        else if (shot.Get<FoodParameters>() is { } food)
        {
            Eat(food);
        }
        else
        {
            TakeIntoMouth(shot);
        }

        Array.ForEach(m_WaterColliders, water => water.SetActive(true));
    }

    private void Eat(FoodParameters food)
    {
        // Copied now, because the crumbs are made when the shrinking ends, and the food may be
        // gone by then.
        var colour = food.m_Color;
        m_DragonAnimation.CrossFade(EatClip, 0.5f);
        m_DragonSnapPosition.PlaySound(VikingSounds.WaterDragonChew);
        food.Node.SetParent(m_DragonSnapPosition);
        food.Node.LocalPosition = food.Node.LocalPosition.WithZ(0);
        var swallow = new StandardMoveShrinkDestroyPlacementModelParams(
            m_DragonSnapPosition,
            Vec3.Zero,
            Vec3.Zero,
            SwallowedScale,
            () =>
            {
                Crumble(colour, scale: 1);
                Crumble(colour, scale: 2);
            }
        );
        food.Get<BehaviourModelBase>()!.Force(PlacementStates.ShrinkDestroy, swallow);
        StartRoutine(ResetRoutine(MouthfulSeconds));
    }

    private void Crumble(Rgba colour, float scale)
    {
        if (
            ParticleManager.CreateEffect(ParticleType.Eating, Vec3.Zero, m_DragonSnapPosition, destroy: 1)
            is not { } crumbs
        )
        {
            return;
        }

        crumbs.LocalPosition = Vec3.Back * 0.02f;
        crumbs.LocalScale = Vec3.One * scale;
        // This shift is in world space, so unlike the local one above it doesn't depend on the
        // scale or turn of the mouth.
        crumbs.Position += Vec3.Back * 0.5f;
        StaticRunChilds<ParticleEmitter>(
            crumbs,
            emitter =>
            {
                emitter.StartColour = colour;
                emitter.Emitting = true;
            }
        );
    }

    private void TakeIntoMouth(DynamicObject shot)
    {
        m_DragonAnimation.CrossFade(SpitClip, 0.25f);
        shot.Get<BehaviourModelBase>()!
            .Force(
                PlacementStates.Snap,
                new StandardSnapPlacementModelParams(m_DragonSnapPosition, Vec3.Zero, true, Vec3.Zero, Vec3.One, null)
            );
        StartRoutine(SpitRoutine(MouthfulSeconds));
    }

    private IEnumerator ResetRoutine(float wait)
    {
        yield return Wait.Seconds(wait);
        // The spinning sound accompanies the arm on its way back, until ComeToRest pauses it.
        m_AudioLoop?.Pause(false);
        yield return ComeToRest();
    }

    private IEnumerator SpitRoutine(float wait)
    {
        // The sound comes before the throw: 1.7 - 0.4 = 1.3 seconds pass, then the sound starts,
        // and 0.4 seconds later the thing flies.
        yield return Wait.Seconds(wait - SpitSoundLead);
        m_DragonSnapPosition.PlaySound(VikingSounds.WaterDragonSpit);
        yield return Wait.Seconds(SpitSoundLead);

        // Things that the shot carries stay in it.
        InMouth()
            ?.Force(
                PlacementStates.Drop,
                new ObjectDropPlacementModelParams(m_FallPlace.GetRandomPoint(), LowestSpit + Rng.Range(0f, 1f))
            );
        yield return Wait.Seconds(1.5f);
        yield return ComeToRest();
    }

    private IEnumerator ComeToRest()
    {
        RestArm();
        yield return Wait.Seconds(0.5f);
        SinkWaterDragon();
        yield return Wait.Seconds(0.3f);
        m_AudioLoop?.Pause(true);
        // Comes last, 0.8 seconds after the arm starts back, so the collider stays off until arm
        // and dragon have had their time.
        m_Collider.EnableBy(true, this.HashKey());
    }
}
