using Marrowvale.Learning.Questions;
using Marrowvale.Learning.Shell;

namespace Marrowvale.Game.WorldMap;

/// <summary>A thing on the map that shrinks under the pointer and acts when it is let go.</summary>
public class MapClickCollider : AdvancedBehaviour_Old, IPressable
{
    private const float PressTime = 0.1f;
    private const float ReleaseTime = 0.2f;

    public Node? m_ScaleTransform;
    public float m_MinScale;
    public float m_MaxScale;

    private bool m_Pressed;

    public static bool IsBehindEventObject() =>
        UiEventSystem.Current == null || UiEventSystem.IsPointerOverUi || UiEventSystem.Selected != null;

    public override void OnCreate() => m_ScaleTransform.OrNull()?.LocalScale = Vec3.One * m_MaxScale;

    public override void OnFrame()
    {
        if (m_Pressed && IsBehindEventObject())
        {
            UnPress();
        }
    }

    public virtual void Do() { }

    public virtual void UnPress()
    {
        if (m_Pressed)
        {
            m_Pressed = false;
            ScaleTo(m_MaxScale, ReleaseTime);
        }
    }

    public virtual void Press()
    {
        m_Pressed = true;
        ScaleTo(m_MinScale, PressTime);
    }

    public void OnPointerPressed()
    {
        if (!IsBehindEventObject())
        {
            Press();
        }
    }

    public void OnPointerReleased()
    {
        if (!m_Pressed)
        {
            return;
        }
        UnPress();
        if (!IsBehindEventObject())
        {
            Do();
        }
    }

    public void OnPointerLeft() => UnPress();

    private void ScaleTo(float scale, float time)
    {
        if (m_ScaleTransform != null)
        {
            TweenAdaptive
                .Begin(m_ScaleTransform)
                .Stop()
                .DontUseAdaptivity()
                .LocalScale(Vec3.One * scale, time, fastFlips: true)
                .Go();
        }
    }
}

/// <summary>The map's home button, which turns into a back arrow while the camera is zoomed into an island.</summary>
public class MapBack : AdvancedBehaviour_Old
{
    public static MapBack Instance = null!;

    public SpriteView m_Home = null!;
    public SpriteView m_Back = null!;

    public override void OnCreate()
    {
        InstanceStart(ref Instance);
        SetHome(true);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void SetHome(bool home)
    {
        m_Home.Enabled = home;
        m_Back.Enabled = !home;
    }
}

/// <summary>A button on the map that leads to an island, perhaps after a run of questions.</summary>
public class MapButtonBase : MapClickCollider
{
    private const string RewardId = "compulsory";
    private const int Questions = 2;

    // Only the button tapped last waits: one whose questions were abandoned must not take another's reward.
    private static BrindleRewardSystem.RewardHandler? _waiting;

    public int m_ProjectIndex;

    protected static void AskQuestions(BrindleRewardSystem.RewardHandler collect)
    {
        BrindleRewardSystem.RewardEvent -= _waiting;
        if (BrindleRewardSystem.INSTANCE == null)
        {
            collect(RewardId, 0);
            return;
        }
        BrindleRewardSystem.RewardEvent += _waiting = collect;
        BrindleRewardSystem.INSTANCE.StartCompulsoryQuestions(RewardId, Questions, 1);
    }

    /// <summary>Ends the wait, and acts if the reward is the one that was asked for.</summary>
    protected static void Collect(string rewardId, Action act)
    {
        BrindleRewardSystem.RewardEvent -= _waiting;
        if (rewardId == RewardId)
        {
            act();
        }
        Log.Debug(rewardId == RewardId ? "Answered Right" : "Answered Wrong");
    }
}

/// <summary>Opens an island at one of its floors, once the questions are answered.</summary>
public class MapLevelButton : MapButtonBase
{
    public int m_Floor;
    public float m_Side;

    public override void Do()
    {
        if (!BrindleUI.uienabled)
        {
            AskQuestions(CollectReward4);
        }
    }

    public void DoOnPass() => Do();

    public void CollectReward4(string rewardId, float rewardAmount) =>
        Collect(rewardId, () => MapStartComponent.Instance.OnLevel(m_ProjectIndex, m_Floor, m_Side));
}
