/*
 * Shows the keeper's mood through SetEmotion, while m_LastEmotion and m_ChillTime decide how long
 * it stands. OnPhysicsStep picks the resting mood by whether recyclable trash is in the hub, and
 * TrashAdded puts a short smile or frown over it. A valid throw that finds m_Tablo full starts a
 * delayed ShowDiamond, which builds the gem under m_DiamondRoot. DaemondEnd then empties the board
 * and ends the hold, so the next look returns to a resting mood.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The raft's keeper, who points out trash, answers each throw and rewards a full board with a diamond.</summary>
public class RaftEmotions : InteractableObject
{
    private const float ReactionSeconds = 2;
    private const float NoDelay = 0.5f;
    private const float RevealDelay = 0.5f;
    private const float RevealHold = 1000;
    private const int StepsPerLook = 7;

    public Node m_Smile = null!;
    public Node m_Negative = null!;
    public Node m_Attention = null!;
    public Node m_Diamond = null!;
    public Node m_None = null!;
    public WetPositionHub m_Hub = null!;
    public RaftTablo m_Tablo = null!;
    public Template m_Template = null!;
    public Node m_DiamondRoot = null!;
    public SoundType[] m_YesSounds = [];
    public SoundType[] m_NoSounds = [];

    private int m_YesIndex;
    private int m_NoIndex;
    private float m_ChillTime;
    private bool m_CountsBad;
    private RaftEmotion m_LastEmotion = RaftEmotion.None;
    private Node? m_Object;

    public override void PostLoad()
    {
        SetEmotion(RaftEmotion.None);
        ResumeReward();
    }

    public override void OnActivate()
    {
        // Coming back during a reveal counts as its end: the board is cleared and a gem still
        // under the root is destroyed, so the same board isn't rewarded twice. In any other mood a
        // full board is still owed its diamond.
        if (m_LastEmotion != RaftEmotion.Diamond)
        {
            ResumeReward();
            return;
        }

        DaemondEnd();
        SetEmotion(RaftEmotion.None);
        DiscardDiamond();
    }

    public override void OnPhysicsStep()
    {
        if (AdvancedTime.Instance.m_FixedFrame % StepsPerLook != 0)
        {
            return;
        }

        m_CountsBad = m_Hub.GetObjects().Exists(static thing => thing.Get<DynamicObject>() is { m_CanRecycle: true });
        // The resting moods follow what is afloat at once; the others stand until m_ChillTime has
        // passed.
        if (Clock.Time > m_ChillTime || m_LastEmotion is RaftEmotion.None or RaftEmotion.Attention)
        {
            SetEmotion(m_CountsBad ? RaftEmotion.Attention : RaftEmotion.None);
        }
    }

    public void SetEmotion(RaftEmotion e)
    {
        m_LastEmotion = e;
        m_Smile.SetActive(e == RaftEmotion.Smile);
        m_Negative.SetActive(e == RaftEmotion.Negative);
        m_Attention.SetActive(e == RaftEmotion.Attention);
        m_Diamond.SetActive(e == RaftEmotion.Diamond);
        m_None.SetActive(e is RaftEmotion.Diamond or RaftEmotion.None);
    }

    public void TrashAdded(bool valid)
    {
        // A throw during the reveal gets no answer, as a smile or frown would hide the diamond and
        // cut its hold to two seconds.
        if (Clock.Time < m_ChillTime && m_LastEmotion == RaftEmotion.Diamond)
        {
            return;
        }

        m_ChillTime = Clock.Time + ReactionSeconds;
        SetEmotion(valid ? RaftEmotion.Smile : RaftEmotion.Negative);
        if (!valid)
        {
            Node.PlaySound(m_NoSounds[m_NoIndex], NoDelay);
            m_NoIndex = (m_NoIndex + 1) % m_NoSounds.Length;
            return;
        }

        Node.PlaySound(m_YesSounds[m_YesIndex]);
        m_YesIndex = (m_YesIndex + 1) % m_YesSounds.Length;
        RewardFullBoard();
    }

    public void DaemondEnd()
    {
        // Zero lies in the past, so the next look may replace the Diamond mood.
        m_ChillTime = 0;
        m_Tablo.Clear();
    }

    // A save or a change of floor may come between the last throw and its reward.
    private void ResumeReward()
    {
        // Any gem left under the root goes first, inactive ones included, so that a new reveal
        // doesn't put a second beside it.
        DiscardDiamond();
        RewardFullBoard();
    }

    private void RewardFullBoard()
    {
        if (m_Tablo.IsFullFilled())
        {
            // Dropping a reveal that is still waiting means that two calls close together yield
            // one diamond.
            StopAllRoutines();
            StartRoutine(DelayedMethod(ShowDiamond, RevealDelay));
        }
    }

    private void DiscardDiamond() =>
        Array.ForEach(
            m_DiamondRoot.GetAllBelow<DynamicObject>(includeInactive: true),
            gem => SceneObjectHelper.SafeDestroyObject(gem.Node)
        );

    private void ShowDiamond()
    {
        SetEmotion(RaftEmotion.Diamond);
        // The long hold keeps OnPhysicsStep from ending the reveal; DaemondEnd is what normally
        // releases it.
        m_ChillTime = Clock.Time + RevealHold;
        m_Object = ObjectInstanceCreator.StaticCreateObject(m_Template, Vec3.Zero, Quat.Identity, 1);
        m_Object.SetParent(m_DiamondRoot);
        m_Object.LocalPosition = Vec3.Zero;
        m_Object.LocalAngles = Vec3.Zero;
        m_Object.LocalScale = Vec3.One;
        var diamond = m_Object.Get<Diamond>()!;
        diamond.CreateRandomDiamond();
        // The gem's own scale stays at one and the root evens out the sizes, enlarging a small gem
        // and shrinking a big one.
        m_DiamondRoot.LocalScale =
            Vec3.One
            * diamond.GetSize() switch
            {
                Diamond.DiamondSize.Small => 1.3f,
                Diamond.DiamondSize.Big => 0.65f,
                _ => 1,
            };
    }
}

/// <summary>What the raft's keeper shows.</summary>
public enum RaftEmotion
{
    Smile,
    Negative,
    Attention,
    Diamond,
    None,
}
