namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A place where one super egg can rest, and the track by which it hops in.</summary>
public class SuperEggsHome : AutomaticsGardensTrack
{
    /// <summary>Whether the egg is mirrored as it hops in.</summary>
    public bool m_OnMoveFlip;

    /// <summary>Whether it is mirrored while it rests.</summary>
    public bool m_OnEndFlip;

    /// <summary>The egg that is on its way here, or rests here.</summary>
    protected SuperEggBehaviourModel? m_RegisteredModel;

    protected bool IsEggComing => m_RegisteredModel != null && m_RegisteredModel.GetCurModelType() == AnimalStates.Home;

    public virtual bool IsHomeEmpty() => m_RegisteredModel == null;

    public virtual void OnHomeTrackStart() { }

    public virtual void OnHomeIn() => m_RegisteredModel.OrNull()?.Run<SuperEggEmotions>(face => face.StopEmotions());

    public virtual SuperEgg? GetEgg() => GetAllBelow<SuperEgg>().LastOrDefault();

    public void RegisterEgg(SuperEggBehaviourModel model) => m_RegisteredModel = model;

    /// <summary>Frees the home, unless another egg has claimed it since.</summary>
    public void UnregisterEgg(SuperEggBehaviourModel model)
    {
        if (m_RegisteredModel == model)
        {
            m_RegisteredModel = null;
        }
    }

    public bool GetMoveFlip() => m_OnMoveFlip;

    public bool GetEndFlip() => m_OnEndFlip;
}

/// <summary>How and how often a hidden super egg gives itself away.</summary>
internal static class Peeking
{
    private const float CryDelay = 0.3f;

    public static float Pause(bool first) => Rng.Range(first ? 2f : 20f, 30f);

    /// <returns>The seconds that it takes.</returns>
    public static float Peek(this AdvancedBehaviour_Old egg, string clip)
    {
        var seconds = egg.Get<BeeAnimator>()?.StopPlay(clip) ?? 0;
        egg.Run<CharacterEmotions>(face => face.PlayExpressionDelayed(ExpressionType.Warcry, CryDelay));
        return seconds;
    }
}

/// <summary>A hollow in the owl's tree, which eggs climb down from but only the child can put them in.</summary>
public class SuperEggOwlTreeHome : SuperEggsHome
{
    public SnapperHolder m_Holder = null!;

    public override bool IsHomeEmpty() => false;

    public override SuperEgg? GetEgg() => base.GetEgg() ?? m_Holder.GetAnySnappedSnapper()?.Get<SuperEgg>();
}

/// <summary>A way up to the poster: the egg that reaches its top goes into the picture.</summary>
public class SuperEggPosterHome : SuperEggsHome
{
    public Node m_SnapInTransform = null!;
    public SnapperHolder m_Holder = null!;

    public override void OnHomeTrackStart() => m_RegisteredModel.OrNull()?.SetGrabbable(false);

    public override void OnHomeIn()
    {
        base.OnHomeIn();
        var egg = m_RegisteredModel!;
        egg.Node.SetParent(m_SnapInTransform);
        SceneObjectHelper.Identity(egg.Node);
        egg.SetGrabbable(true);
        m_Holder.ReleaseForced();
        m_Holder.Snap(egg.Get<Snapper>()!);
    }
}

/// <summary>A hiding place from which the egg peeks out now and then.</summary>
public class SuperEggShowHideHome : SuperEggsHome
{
    public string m_AnimationName = "ShowOnHide";

    private float m_Time;
    private float m_AnimationTime;

    public float GetRandomTime(bool first) => Peeking.Pause(first);

    public override void OnHomeIn()
    {
        base.OnHomeIn();
        m_Time = GetRandomTime(true);
    }

    public override void OnPhysicsStep()
    {
        if (m_RegisteredModel == null)
        {
            m_Time = m_AnimationTime = 0;
            return;
        }
        if (m_Time > 0 && (m_Time -= Clock.PhysicsDelta) <= 0)
        {
            m_AnimationTime = m_RegisteredModel.Peek(m_AnimationName);
            m_Time = GetRandomTime(false);
        }
        if (m_AnimationTime > 0)
        {
            m_AnimationTime -= Clock.PhysicsDelta;
            m_RegisteredModel.RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }
}

/// <summary>The place in a bush for a super egg, a hen or a bird. An egg peeks out while the bush is shut.</summary>
public class SuperEggsAnimalSH : SnapperHolder
{
    public const string PeekClip = "ShowOnHide2";

    public HiddenCharacterBush? m_Bush;

    private float m_Time;

    public float GetRandomTime(bool first) => Peeking.Pause(first);

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        snapper.Run<BeeAnimator>(body => body.Play(AnimalSteps.IdleClip));
        m_Time = GetRandomTime(true);
        TellChicks(snapper, true, snapper.Node.Position.XY);
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        snapper.Run<SuperEggAutoEmotions>(moods => moods.StopAuto());
        TellChicks(snapper, false, Vec2.Zero);
    }

    public override void OnPhysicsStep()
    {
        if (m_Time <= 0 || m_Bush == null || m_Bush.IsOn() || (m_Time -= Clock.PhysicsDelta) > 0)
        {
            return;
        }
        GetAnySnappedSnapper()?.Get<SuperEgg>()?.Peek(PeekClip);
        m_Time = GetRandomTime(false);
    }

    private static void TellChicks(Snapper mother, bool isHere, Vec2 place) =>
        mother.Run<IPathWalker>(bird =>
            GroundPath.Instance.OrNull()?.SetDragPosition(isHere, bird.GetChickenType(), place)
        );
}
