using Marrowvale.Game.Islands.DragonPlayground;

namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The flip counter beside the poster, which counts up to nine and can ask for a cup.</summary>
public class GardensPosterNumberTable : NumberTableBase
{
    public const int Highest = 9;

    private const float EffectSeconds = 2;

    /// <summary>Card k shows the count k.</summary>
    public Node[] m_LeftNumbers = [];
    public OptiTwoStateAnimation m_LeftAnimation = null!;
    public Node m_LeftParticles = null!;
    public RovidavCupInstanceCreator m_Creator = null!;

    private int m_PrevResult;
    private int m_Result;
    private int m_Maximum = Highest;

    public override void Init()
    {
        m_Maximum = Highest;
        m_LeftAnimation.SetAnimationEndMethod(LeftEnd);
        m_LeftNumbers.ShowOnly(m_Result);
    }

    // A flip that a change of floor cuts short would leave the old count showing.
    public override void OnActivate() => m_LeftNumbers.ShowOnly(m_Result);

    public override StateMicroSaveData? GetState()
    {
        if (m_Result == m_Maximum)
        {
            ClearResult(true);
        }
        return new IntMicroSaveData { ValueI = m_Result };
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            m_Maximum = Highest;
            m_PrevResult = m_Result = Maths.Clamp(saved.ValueI, 0, m_Maximum);
            SetNumberAnimation(m_LeftNumbers, m_LeftAnimation, m_Result, true);
        }
    }

    public override void ClearResult(bool silent)
    {
        if (m_Result != 0)
        {
            if (!silent)
            {
                Node.PlaySound(RovidavSounds.NumberTable);
            }
            m_PrevResult = m_Result;
            m_Result = 0;
            SetNumberAnimation(m_LeftNumbers, m_LeftAnimation, 0, silent);
        }
        m_Maximum = Highest;
    }

    public int GetGoalCount() => m_Result;

    public void RandomizeMaximum() => m_Maximum = Highest;

    public void CreateCup() => m_Creator.CreateCupIfPossible();

    public void AddGoal()
    {
        if (m_Result >= m_Maximum)
        {
            return;
        }
        m_PrevResult = m_Result++;
        Goal();
        m_Creator.PlayGoal(false);
    }

    /// <summary>The old count stays on the card that flips.</summary>
    public void Goal()
    {
        Node.PlaySound(RovidavSounds.NumberTable);
        SetNumberAnimation(m_LeftNumbers, m_LeftAnimation, m_PrevResult, false);
    }

    private void LeftEnd(bool on)
    {
        m_LeftNumbers.ShowOnly(m_Result);
        ParticleManager.CreateEffect(ParticleType.ClothesWear, Vec3.Zero, m_LeftParticles, EffectSeconds);
        Node.PlaySound(PickSounds.Treasure);
    }
}

/// <summary>A board that counts goals on cards that flip.</summary>
public class NumberTableBase : InteractableObject
{
    public virtual void ClearResult(bool silent) { }

    /// <summary>Shows one card and, unless silent, flips it.</summary>
    protected static void SetNumberAnimation(Node[] numbers, OptiTwoStateAnimation animation, int number, bool silent)
    {
        numbers.ShowOnly(number);
        if (!silent)
        {
            animation.Play(false, fast: true);
            animation.Play(true, fast: false);
        }
    }
}
