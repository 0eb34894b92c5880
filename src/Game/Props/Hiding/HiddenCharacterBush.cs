using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Props;

/// <summary>A bush that parts at a touch, so that whoever crouches in it stands up.</summary>
public class HiddenCharacterBush : ClickAnd2StateAnimation
{
    private const int Greetings = 3;
    private const float SecondsToGreet = 0.5f;
    private const float SecondsBetweenGreetings = 0.3f;

    /// <summary>Live while the bush is open.</summary>
    public PhysicsBody[] m_OnBodies = [];

    /// <summary>Live while it is closed.</summary>
    public PhysicsBody[] m_OffBodies = [];

    public HiddenBushSnapperHolderAnimation m_CharacterSnapper = null!;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        Array.ForEach(m_OnBodies, body => body.EnableBy(on, this.HashKey()));
        Array.ForEach(m_OffBodies, body => body.EnableBy(!on, this.HashKey()));
        m_CharacterSnapper.SetStand(on, silent);
        if (on)
        {
            RunChilds<SuperEggEmotions>(face => face.PlayRandom(Greetings, SecondsToGreet, SecondsBetweenGreetings));
            m_CharacterSnapper.RunChilds<SuperEggAutoEmotions>(moods => moods.StartAuto());
        }
        else
        {
            RunChilds<SuperEggEmotions>(face => face.StopEmotions());
            m_CharacterSnapper.RunChilds<SuperEggAutoEmotions>(moods => moods.StopAuto());
        }
    }
}

/// <summary>A hiding place, whose guest crouches until it is found.</summary>
public class HiddenBushSnapperHolderAnimation : SnapperHolderAnimation
{
    private const float RiseSeconds = 0.35f;

    private static readonly Vec3 Crouched = new(1, 0.9f, 1);

    public bool m_Stand;

    public override void SnapSilent(Snapper snapper)
    {
        base.SnapSilent(snapper);
        SetStand(m_Stand, silent: false);
    }

    public void SetStand(bool stand, bool silent)
    {
        m_Stand = stand;
        var pose = stand ? CharacterAnimations.Idle : GetStateName();
        if (GetAnySnappedSnapper() is { } guest)
        {
            guest.RunChilds<CharacterAnimator>(animator => animator.SetMainAnimation(pose));
        }

        var scale = stand ? Vec3.One : Crouched;
        foreach (var spot in m_SnapTransforms)
        {
            if (silent)
            {
                spot.Get<TweenAdaptive>()?.Stop();
                spot.LocalScale = scale;
            }
            else
            {
                TweenAdaptive.Begin(spot).LocalScale(scale, RiseSeconds, fastFlips: true).Go();
            }
        }
    }
}

/// <summary>The hiding place under a box, whose guest stands up for good once the box is lifted.</summary>
public class UnderBoxHiderCharacterSnapperHolder : HiddenBushSnapperHolderAnimation
{
    /// <summary>The key by which the box finds it.</summary>
    public string m_ObjectKey = "";

    public override void Init()
    {
        base.Init();
        RegisterManager.Find<SpecificKeyRegistrator>()?.Register(m_ObjectKey, this);
    }

    public override StateMicroSaveData? GetState() => new BoolMicroSaveData { ValueB = m_Stand };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is BoolMicroSaveData saved)
        {
            m_Stand = saved.ValueB;
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        SetStand(m_Stand, silent: true);
    }
}
