/*
 * Runs the bakery's oven, with m_Snapper as the sign that a bake is unfinished. Food that comes
 * near brings the tongue out; Snap stores raw food, starts the bake clip and switches the bodies
 * off. The Anim_ methods then carry the bake on: one swaps the food through DoSwap, another
 * switches the bodies on again. FinalizeAction does all that is left at once, and runs on
 * activation, reset, load and save. KepyklaAnimator passes on the triggers, and KepyklaIC makes
 * the baked thing.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The bakery's oven: it takes raw food in on its tongue and hands it back baked. Its clips time the bake.</summary>
public class Kepykla : SnapperHolder
{
    public KepyklaAnimator m_Animator = null!;
    public ParticleEmitter m_FireParticles = null!;
    public List<ParticleEmitter> m_SmokeParticles = [];
    public ChangableObject[] m_Changables = [];
    public KepyklaIC m_ObjectCreator = null!;

    /// <summary>
    /// Acceptable food now touching the oven. The first to arrive brings the tongue out and the
    /// last to leave sends it in; a second arrival makes the count 2 and plays nothing.
    /// </summary>
    private readonly HashSet<Snapper> m_EnteredSnappers = [];

    /// <summary>The raw thing, until it has been swapped for the baked one.</summary>
    private Snapper? m_Snapper;

    public override void OnActivate() => FinalizeAction();

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (GetAnySnappedSnapper() == null)
        {
            m_Animator.Set(KepyklaAnimator.Click, fast: false);
            // Touches stay off until Anim_EndClick or FinalizeAction turns the bodies on again.
            EnablePhysicsBodies(false);
        }
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        foreach (var food in p.GetRoot().GetAll<Snapper>().Where(CanSnap))
        {
            m_EnteredSnappers.Add(food);
            if (m_EnteredSnappers.Count == 1)
            {
                Act(KepyklaAnimator.TongueOut, CastleSounds.Floor2.BakeryOpen);
            }
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        foreach (var food in p.GetRoot().GetAll<Snapper>())
        {
            // Baking ends every contact of the food, and must not be called off by that.
            if (m_EnteredSnappers.Remove(food) && m_EnteredSnappers.Count == 0 && GetAnySnappedSnapper() == null)
            {
                Act(KepyklaAnimator.TongueIn, CastleSounds.Floor2.BakeryClose);
            }
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        m_EnteredSnappers.Clear();
        FinalizeAction();
    }

    public override void PreLoad()
    {
        base.PreLoad();
        FinalizeAction();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        FinalizeAction();
    }

    public override void PreSave()
    {
        base.PreSave();
        // Finishes a running bake first, so that the save holds the baked thing and not a
        // half-done raw one.
        FinalizeAction();
    }

    /// <summary>
    /// Food must be bakeable, not be part of a sandwich being made, and have a row in m_Changables.
    /// Food without a SandwichSH passes the middle test, since null is not true.
    /// </summary>
    public override bool CanSnapOnlyObjectTest(Snapper snapper) =>
        base.CanSnapOnlyObjectTest(snapper)
        && snapper.Get<FoodParameters>() is { m_CanBeBaked: true }
        && snapper.Get<SandwichSH>()?.IsSandwichingAtTheMoment() != true
        && GetChangableObject(snapper) is not null;

    public override AudioElement? PlayDefaultSound(Node snapper) =>
        m_Snapper == null ? null : base.PlayDefaultSound(snapper);

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        Act(KepyklaAnimator.TongueIn, CastleSounds.Floor2.BakeryClose);
    }

    public override void Snap(Snapper snapper)
    {
        base.Snap(snapper);
        // DoSwap sends the baked thing through here as well. It starts no new bake unless it
        // passes this test itself.
        if (CanSnapOnlyObjectTest(snapper))
        {
            m_Snapper = snapper;
            Act(KepyklaAnimator.Bake, CastleSounds.Floor2.BakeryAction);
        }

        EnablePhysicsBodies(false);
    }

    /// <summary>
    /// Matches the truncated name of the food's parent object against the rows, and the first match
    /// wins. A null or destroyed snapper gives null, which is what makes DoSwap do nothing when no
    /// bake is pending.
    /// </summary>
    public ChangableObject? GetChangableObject(Snapper? snapper) =>
        snapper.OrNull()?.GetParentObject() is { } food
            ? Array.Find(m_Changables, row => row.m_Input == RegistratorNamesAndIds.TruncateId(food.Name))
            : null;

    public void EnablePhysicsBodies(bool on) => this.EnableBodiesBelow(Node, on);

    public void DoSwap()
    {
        if (GetChangableObject(m_Snapper) is not { } row)
        {
            return;
        }

        SceneObjectHelper.SafeDestroyObject(m_Snapper!.GetParentObject()!.Node, immediate: true);
        // Cleared before Snap, which sets it again if the baked thing can itself be baked. A
        // second DoSwap otherwise finds null and returns.
        m_Snapper = null;
        var baked = m_ObjectCreator.CreateObjectOwn(row.GetSource());
        Snap(baked.Get<Snapper>()!);
        StaticRun<BehaviourModelBase>(baked, behaviour => behaviour.GetCurModel()?.InstantFinalization());
    }

    /// <summary>Jumps to the end of whatever the oven was doing.</summary>
    public void FinalizeAction()
    {
        // The swap comes first: it decides whether the tongue ends out or in, may start a sound
        // that Hush then stops, and switches off the bodies that are switched on again below.
        DoSwap();
        Hush();
        m_Animator.Set(GetAnySnappedSnapper() != null ? KepyklaAnimator.TongueOut : KepyklaAnimator.TongueIn, true);
        m_FireParticles.Stop();
        m_SmokeParticles.ForEach(smoke => smoke.Stop());
        EnablePhysicsBodies(true);
        // Drops a swap that Anim_ObjectSwap has queued for the end of the frame.
        StopAllRoutines();
    }

    public void Anim_EndClick() => EnablePhysicsBodies(true);

    public void Anim_ReleaseSmoke()
    {
        m_FireParticles.Play();
        m_SmokeParticles.ForEach(smoke => smoke.Play());
    }

    public void Anim_ReleaseSmokeMinor()
    {
        m_SmokeParticles.ForEach(smoke => smoke.Play());
        Say(CastleSounds.Floor2.BakeryWhistle);
    }

    public void Anim_PlaySoundEffect() => Say(CastleSounds.ElevatorStop);

    public void Anim_ObjectSwap() => StartRoutine(SwapObjectOwnMethod());

    public void Anim_BakeEnded() => EnablePhysicsBodies(true);

    private IEnumerator SwapObjectOwnMethod()
    {
        // DoSwap destroys the raw food immediately, so it waits for the end of the frame and does
        // not run inside the clip's own call.
        yield return Wait.EndOfFrame;
        DoSwap();
    }

    private void Act(string trigger, SoundType sound)
    {
        m_Animator.Set(trigger, fast: false);
        Say(sound);
    }

    private void Say(SoundType sound)
    {
        // A new sound cuts off the oven's previous one, so a quick TongueOut and TongueIn do not
        // overlap; loops play on.
        Hush();
        Node.PlaySound(sound);
    }

    private void Hush() => SoundManager.Instance.OrNull()?.StopEveryNotLoopedAudio(Node);
}

/// <summary>Moves the oven's face, and sees to it that only the latest request counts.</summary>
public class KepyklaAnimator : InteractableObject
{
    public const string TongueOut = "TongueOut";
    public const string TongueIn = "TongueIn";
    public const string Click = "Click";
    public const string Bake = "Bake";

    /// <summary>
    /// In seconds; it must exceed the longest clip, or a fast change would stop halfway.
    /// </summary>
    private const float LongerThanAnyClip = 10;

    public StateAnimator m_Animator = null!;

    private string m_PrevTrigger = "";

    public override void Init()
    {
        base.Init();
        m_Animator.KeepsState = true;
    }

    /// <param name="trigger">One of the constants.</param>
    /// <param name="fast">The change is complete within this call.</param>
    public void Set(string trigger, bool fast)
    {
        if (m_PrevTrigger.Length > 0)
        {
            // A trigger that has not been used yet stays set. Without this, a waiting TongueOut
            // could still fire after TongueIn was asked for.
            m_Animator.ResetTrigger(m_PrevTrigger);
        }

        m_Animator.SetTrigger(m_PrevTrigger = trigger);
        if (fast)
        {
            m_Animator.Advance(LongerThanAnyClip);
        }
    }
}

/// <summary>One row of the oven's table: a raw thing, and what it can come out as.</summary>
public class ChangableObject
{
    /// <summary>A template's name.</summary>
    public string m_Input = "";

    /// <summary>The last of several is never picked.</summary>
    public List<Template> m_Outputs = [];

    /// <summary>
    /// Three outputs give a range from 0 up to but not including 2, so index 0 or 1 is picked. The
    /// list must not be empty.
    /// </summary>
    public Template GetSource() => m_Outputs[Rng.Range(0, m_Outputs.Count - 1)];
}

/// <summary>Makes what the oven has baked; unlike a pile, it gives nothing to a finger.</summary>
public class KepyklaIC : ObjectInstanceCreator
{
    public override void ActionDown(Vec3 mousePosition, int index) { }

    public Node CreateObjectOwn(Template source) => CreateObject(source);
}
