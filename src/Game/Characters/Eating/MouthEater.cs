/*
 * Decides what becomes of food that is dragged to a mouth. ColliderEnters opens the mouth for
 * liked food and remembers it in m_EatCandidates, ColliderExits closes it after the last one has
 * left, and ColliderInteractsOnActionUp offers either EatFood or PushOff. The likes come from
 * EatingDic by node name, or from SetAsMagicMouth. Expressions go through OnFace to the
 * CharacterEmotions of the parent object.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A mouth: it opens for food that it likes and swallows it, and frowns at the rest and lets it fall.</summary>
public class MouthEater : InteractableObject
{
    private const float SecondsToClose = 1.5f;
    private const float SecondsBusy = 2;
    private const float SwallowedScale = 0.05f;
    private const float CrumbsInFront = 0.5f;

    /// <summary>What is refused lands just in front of the feet; at their very height, it would lie behind.</summary>
    private const float LandingBelowFeet = 0.01f;

    public ParticleType m_EatParticle = ParticleType.Eating;
    public Vec3 m_EatParticleOffset;

    /// <summary>It chews at once, while the food still lies outside.</summary>
    public bool m_FoodOutside;

    /// <summary>
    /// Liked foods now over the mouth; while any is left, the mouth stays open and IsBusy is true.
    /// </summary>
    private readonly HashSet<Node> m_EatCandidates = [];
    private List<FoodType> m_FoodLiked = [];
    private float m_EatTime;

    public override void OnCreate()
    {
        base.OnCreate();
        if (EatingDic.FoodLiked.TryGetValue(Name, out var liked))
        {
            m_FoodLiked = liked;
        }
        else
        {
            Log.Debug("Mouth not found " + Name);
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        m_EatCandidates.Clear();
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        var food = p.GetRoot();
        // Only food that is being held counts, so something merely lying or falling against the
        // mouth gets no reaction.
        if (food.Get<DynamicObject>() is not { m_Pressed: true } || !CanEat(food) || !food.Has<FoodParameters>())
        {
            return;
        }

        if (!IsFoodLiked(food.Get<FoodParameters>()!.GetFoodTypes()))
        {
            OnFace(face => face.PlayExpression(ExpressionType.Mad));
            return;
        }

        m_EatCandidates.Add(food);
        OnFace(face =>
        {
            // A second food over an already open mouth must not restart the looping expression.
            if (face.GetLastAnimation() != ExpressionType.Open)
            {
                face.PlayExpression(ExpressionType.Open, loop: true);
            }
        });
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        var food = p.GetRoot();
        // Remove is false for food that was never a candidate, such as a disliked one, so its
        // leaving does not touch the face. With two candidates, the first to leave keeps the mouth
        // open.
        if (m_EatCandidates.Remove(food) && CanEat(food) && !HasCandidates())
        {
            // With cut off, the mouth keeps its present expression until the delay has passed.
            OnFace(face => face.PlayExpressionDelayed(ExpressionType.Default, SecondsToClose, loop: true, cut: false));
        }
    }

    public override void ColliderInteractsOnActionUp(PhysicsBody p, bool pInitiator)
    {
        var food = p.GetRoot();

        // A mushroom is food with a mouth, and would for ever refuse itself.
        if (!pInitiator || food.Get<FoodParameters>() is not { } kind || Node.IsWithin(food))
        {
            return;
        }

        var liked = IsFoodLiked(kind.GetFoodTypes());
        AddInteraction(kind, this, liked ? () => EatFood(food, 0) : () => PushOff(food), Node.Position.Z);
    }

    /// <summary>The food waits so many seconds, then shrinks into the mouth and is gone.</summary>
    public virtual void EatFood(Node food, float delay)
    {
        if (food.Get<BehaviourModelBase>() is { } behaviour)
        {
            // Read now and captured as a value, because the callback below runs later, when the
            // food is on its way out.
            var crumbs = food.Get<FoodParameters>()?.m_Color ?? Rgba.Grey;
            if (m_FoodOutside)
            {
                EatFoodParticles(crumbs);
            }

            // When m_FoodOutside is set, the chewing has already begun above, so no callback is
            // passed and it does not play twice.
            ActionDelegate? swallowed = m_FoodOutside ? null : () => EatFoodParticles(crumbs);
            behaviour.CreatePlacementModel(
                PlacementStates.ShrinkDestroy,
                parameters: new StandardMoveShrinkDestroyPlacementModelParams(
                    Node,
                    Vec3.Zero,
                    Vec3.Zero,
                    SwallowedScale,
                    swallowed,
                    delay
                )
            );
        }

        // Runs as well when the food has no BehaviourModelBase and nothing is shrunk.
        Run<MouthEaterResolve>(hook => hook.Resolve());
    }

    /// <summary>
    /// A mouth without a parent object has no decision to block it, so it may eat.
    /// </summary>
    public virtual bool CanEat(Node food) =>
        IsFood(food) && food.Has<FoodParameters>() && GetParentObject()?.IsDecided<EatDecisionType>() != true;

    public virtual void DelayedOpen() => OnFace(face => face.PlayExpression(ExpressionType.Open));

    public virtual void DelayedNegative() =>
        OnFace(face =>
        {
            face.ClearCoolDowns();
            face.PlayExpression(ExpressionType.Mad);
        });

    public void SetAsMagicMouth() => m_FoodLiked = EatingDic.FoodLiked[EatingDic.MagicEater];

    public bool IsFood(Node thing) => thing.Tag == FoodParameters.Tag;

    /// <summary>
    /// One shared kind is enough: food of Grain and Tesla suits a CowEater through Grain alone.
    /// Food with no kinds is refused.
    /// </summary>
    public bool IsFoodLiked(List<FoodType> kinds) => kinds.Exists(m_FoodLiked.Contains);

    /// <summary>
    /// Besides waiting food, the 2 seconds after PlayEatParticles last set m_EatTime count as busy.
    /// </summary>
    public bool IsBusy() => HasCandidates() || Clock.Time - m_EatTime < SecondsBusy;

    /// <summary>Chews, with crumbs for as long as that lasts.</summary>
    public void EatFoodParticles(Rgba color) =>
        OnFace(face => PlayEatParticles(color, face.PlayExpression(ExpressionType.Eat)));

    public void PlayEatParticles(Rgba color, float time)
    {
        // PlayExpression returns 0 when nothing was played, for instance while expressions are
        // blocked; then there are no crumbs and m_EatTime stays as it was.
        if (time <= 0)
        {
            Log.Error("bad eat time");
            return;
        }

        if (ParticleManager.CreateEffect(m_EatParticle, m_EatParticleOffset, Node, time) is { } effect)
        {
            effect.Position += Vec3.Back * CrumbsInFront;
            StaticRun<ParticleEmitter>(
                effect,
                crumbs =>
                {
                    crumbs.StartColour = color;
                    crumbs.Emitting = true;
                }
            );
        }

        m_EatTime = Clock.Time;
    }

    /// <summary>A food that was destroyed over the mouth never leaves it, and must not keep it open.</summary>
    private bool HasCandidates()
    {
        m_EatCandidates.RemoveWhere(food => food == null);
        return m_EatCandidates.Count > 0;
    }

    private void PushOff(Node food)
    {
        // The landing point starts at the owner's position, lowered by 0.01, and is moved by the
        // body's bottom offset if there is an ObjectBottom.
        var owner = GetParentObject()?.Node ?? Node;
        var landing = owner.Position + Vec3.Down * LandingBelowFeet;
        StaticRun<ObjectBottom>(owner, bottom => landing += bottom.GetOffset(ObjectBottomType.Body));
        // Keeps the food's own X, so it comes down where it was let go and not at the middle of
        // the owner.
        landing = landing.WithX((food.Get<DynamicPosition>()?.GetGamePosition() ?? food.Position).X);
        StaticRun<BehaviourModelBase>(
            food,
            behaviour =>
                behaviour.CreatePlacementModel(
                    PlacementStates.UnMountForced,
                    parameters: new StandardForcedUnmountPlacementModelParams(landing)
                )
        );
    }

    /// <summary>
    /// Does nothing when there is no parent object.
    /// </summary>
    private void OnFace(Foundation.ComponentRunnerDelegate<CharacterEmotions>.Run play) => GetParentObject()?.Run(play);
}

/// <summary>Sits beside a <see cref="MouthEater"/> and hears when it begins to eat.</summary>
public class MouthEaterResolve : InteractableObject
{
    public virtual void Resolve() { }
}
