/*
 * Uses up the statues on a ring of pedestals and makes one new figure in their place. Each
 * pedestal calls Refresh when a statue lands and after a load; once all are filled, StartProgress
 * destroys the statues, creates the figure and starts two routines, Progress for the timing and
 * Shake for the trembling. m_ProgressDo marks work under way: Shake runs while it is set, and
 * LetGo clears it. FinishProgress cuts the work short before a save and on activation, so that no
 * figure stays half made.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The altar: with a statue on every pedestal, it shakes and makes somebody new of them.</summary>
public class SculptSnapperHolderCenter : ObjectInstanceCreator
{
    private const string StillPose = "StaticIdle";
    private const float SecondsToFindPose = 5;
    private const float SecondsBetweenShakes = 0.03f;
    private const float ShakeDistance = 0.02f;
    private const float SecondsBeforeSmile = 1.5f;
    private const float SecondsOfSmile = 1;
    private const float SecondsAfterSmile = 2.5f;
    private const float SecondsOfCalm = 0.5f;
    private const float CelebrationDelay = 1;

    public SculptSnapperHolder[] m_Holders = [];

    /// <summary>Where the new figure stands, and what shakes.</summary>
    public Node m_CreateTransform = null!;
    public Node m_Particles = null!;

    /// <summary>The figure being made.</summary>
    private DynamicObject? m_ProgressDo;
    private AudioElement? m_ShakeAudio;

    public override void Init()
    {
        base.Init();
        SetParticles(false);
        m_ShakeAudio = Node.PrepareLoop(MountainSounds.Floor2.EarthQuake);
    }

    public override void OnActivate() => FinishProgress();

    public override void ResetState()
    {
        base.ResetState();
        Rumble(false);
    }

    public override void PreSave()
    {
        // A statue that is still gliding in would start the work after this, and the save would hold it half done.
        foreach (var holder in m_Holders)
        {
            holder.GetAnySnappedSnapper()?.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
        }
        // Comes after the loop, because a statue finished there may fill the last pedestal and
        // start a new figure.
        FinishProgress();
    }

    /// <summary>Statues that are used up stay until the end of the frame, and must not count twice.</summary>
    public bool IsFullySnapped() =>
        Array.TrueForAll(m_Holders, holder => holder.GetAnySnappedSnapper() is { Node.IsDoomed: false });

    /// <summary>
    /// Several pedestals may call this in one frame. After a load with all filled, the first call
    /// starts the work, and the next find doomed statues and do nothing.
    /// </summary>
    public void Refresh()
    {
        if (IsFullySnapped())
        {
            StartProgress();
        }
    }

    public void SetParticles(bool on) => m_Particles.SetEmitting(on);

    public void StartProgress()
    {
        // Keeps the pedestals out of reach until LetGo opens them again.
        EnableHolders(false);
        Array.ForEach(m_Holders, holder => SceneObjectHelper.SafeDestroyObject(holder.GetAnySnappedSnapper()?.Node));

        var figure = CreateObject();
        figure.SetParent(m_CreateTransform);
        SceneObjectHelper.Identity(figure);
        // Must be set before Shake starts, since its loop ends at once on null.
        m_ProgressDo = figure.Get<DynamicObject>()!;
        m_ProgressDo.Run<CharacterAnimator>(animator =>
        {
            animator.SetMainAnimation(StillPose);
            // Moves the animation on five seconds in one go, so that the figure is not seen
            // settling into its pose.
            animator.m_Animator?.Advance(SecondsToFindPose);
        });
        this.EnableBodiesBelow(figure, false);

        StartRoutine(Progress(m_ProgressDo));
        StartRoutine(Shake());
    }

    public void FinishProgress()
    {
        if (m_ProgressDo.OrNull() is not { } figure)
        {
            return;
        }
        // Without this, Progress would wake later and let the figure go a second time. The smile
        // and the achievement are skipped if they have not come yet.
        StopAllRoutines();
        Rumble(false);
        LetGo(figure);
        // LetGo has just given the figure its PostDrag model, and this completes it at once.
        figure.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
    }

    /// <summary>
    /// The smile comes at 1.5 seconds, the rumble stops at 4 and the figure is let go at 4.5. Shake
    /// goes on through the last half second, as m_ProgressDo is still set.
    /// </summary>
    private IEnumerator Progress(DynamicObject figure)
    {
        Rumble(true);
        yield return Wait.Seconds(SecondsBeforeSmile);
        figure.Run<CharacterEmotions>(face =>
            face.PlayExpression(ExpressionType.Smile, loop: false, silent: false, SecondsOfSmile)
        );
        yield return Wait.Seconds(SecondsAfterSmile);
        Rumble(false);
        yield return Wait.Seconds(SecondsOfCalm);
        LetGo(figure);
        figure.RunChildsObjectScope<AchievementMarker>(marker =>
            marker.StartAchievement(AchievementType.SimpleAchievement, CelebrationDelay)
        );
    }

    private IEnumerator Shake()
    {
        while (m_ProgressDo != null)
        {
            // Each offset is taken from zero and not from the last one, so the figure stays within
            // 0.02 of its place on either axis.
            m_CreateTransform.LocalPosition = new Vec2(Rng.Range(-1f, 1f), Rng.Range(-1f, 1f)) * ShakeDistance;
            yield return Wait.Seconds(SecondsBetweenShakes);
        }
    }

    private void Rumble(bool on)
    {
        SetParticles(on);
        m_ShakeAudio?.Pause(!on);
    }

    private void LetGo(DynamicObject figure)
    {
        figure.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
        this.EnableBodiesBelow(figure.Node, true);
        EnableHolders(true);
        // Cleared before the position is reset: Shake tests it before it moves anything, so the
        // zero below stands.
        m_ProgressDo = null;
        m_CreateTransform.LocalPosition = Vec3.Zero;
    }

    private void EnableHolders(bool enabled)
    {
        foreach (var body in m_Holders.SelectMany(holder => holder.GetAllBelow<PhysicsBody>(includeInactive: true)))
        {
            body.EnableBy(enabled, "Internal_" + this.HashKey());
        }
    }
}

/// <summary>One of the pedestals around the altar that brings stone to life.</summary>
public class SculptSnapperHolder : SnapperHolder
{
    public SculptSnapperHolderCenter m_Center = null!;
    public StaticHint? m_Hint;

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        m_Hint.OrNull()?.Forget();
    }

    /// <summary>
    /// Asks the altar only after the base effects, when this statue may be the last one missing.
    /// </summary>
    public override void PlayEffects(Snapper snapper)
    {
        base.PlayEffects(snapper);
        m_Center.Refresh();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Center.Refresh();
    }
}
