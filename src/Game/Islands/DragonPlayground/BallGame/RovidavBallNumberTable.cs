/*
 * Keeps the score of both goals, shows it with flipping digits and has a cup created when one side
 * reaches m_Maximum. AddGoal raises a score, and Goal then starts the flip and the reactions of
 * spectators, keepers and net; when the flip ends, the callbacks set in Init show the final digit.
 * After a win further goals are ignored until ClearResult resets the scores and draws a new
 * target. Saving and loading go through GetState and ApplyState, which store the scores but not
 * the target.
 */
using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The scoreboard: it counts the balls in either goal, and calls for the cup at a number that it keeps secret.</summary>
public class RovidavBallNumberTable : NumberTableBase
{
    private const int LeastTarget = 2;
    private const int MostTarget = 6;
    private const int Digits = 10;
    private const float SecondsToFrown = 0.5f;
    private const float EffectSeconds = 2;

    public Node[] m_LeftNumbers = [];
    public Node[] m_RightNumbers = [];
    public OptiTwoStateAnimation m_LeftAnimation = null!;
    public OptiTwoStateAnimation m_RightAnimation = null!;
    public Node m_LeftParticles = null!;
    public Node m_RightParticles = null!;

    /// <summary>The parent of the characters who keep the left goal.</summary>
    public Node m_LeftHub = null!;
    public Node m_RightHub = null!;
    public Node m_LeftNet = null!;
    public Node m_RightNet = null!;
    public Node m_Spectators = null!;
    public RovidavCupInstanceCreator m_Creator = null!;

    /// <summary>
    /// The score before the latest change, which Goal hands to the flip as its starting number.
    /// </summary>
    public int m_PrevResultLeft;
    public int m_PrevResultRight;
    public int m_ResultLeft;
    public int m_ResultRight;

    /// <summary>The score that wins.</summary>
    public int m_Maximum;

    private bool IsWon => m_ResultLeft == m_Maximum || m_ResultRight == m_Maximum;

    public override void Init()
    {
        base.Init();
        m_LeftAnimation.SetAnimationEndMethod(_ => LeftEnd());
        m_RightAnimation.SetAnimationEndMethod(_ => RightEnd());
        ShowScores();

        // Without a record the target would be 0, and the first game won before it began.
        if (m_Maximum == 0)
        {
            RandomizeMaximum();
        }
    }

    /// <summary>A flip that a change of floor cut short would leave the old number up.</summary>
    public override void OnActivate()
    {
        base.OnActivate();
        ShowScores();
    }

    public void AddGoal(bool right)
    {
        // The reference points at the field itself, so the increment below changes the stored
        // score, and the comparison with the target sees the new value.
        ref var result = ref right ? ref m_ResultRight : ref m_ResultLeft;
        if (IsWon || result >= m_Maximum)
        {
            return;
        }

        (right ? ref m_PrevResultRight : ref m_PrevResultLeft) = result++;
        // Needs the previous score stored first, as the flip starts from it. On the winning goal
        // it runs before the cup is requested.
        Goal(right);
        if (result == m_Maximum)
        {
            m_Creator.CreateCupIfPossible();
        }

        m_Creator.PlayGoal(right);
    }

    /// <summary>
    /// Only a side that is not at zero flips back, and the sound plays only if there is something
    /// to clear. A new target is drawn in every case, even on an empty board.
    /// </summary>
    public override void ClearResult(bool silent)
    {
        if (!silent && (m_ResultLeft != 0 || m_ResultRight != 0))
        {
            Node.PlaySound(RovidavSounds.NumberTable);
        }

        if (m_ResultRight != 0)
        {
            m_PrevResultRight = m_ResultRight;
            m_ResultRight = 0;
            SetNumberAnimation(m_RightNumbers, m_RightAnimation, 0, silent);
        }

        if (m_ResultLeft != 0)
        {
            m_PrevResultLeft = m_ResultLeft;
            m_ResultLeft = 0;
            SetNumberAnimation(m_LeftNumbers, m_LeftAnimation, 0, silent);
        }

        RandomizeMaximum();
    }

    /// <summary>
    /// The upper bound is exclusive, so the target lies between 2 and 6.
    /// </summary>
    public void RandomizeMaximum() => m_Maximum = Rng.Range(LeastTarget, MostTarget + 1);

    public override StateMicroSaveData? GetState()
    {
        // Saving a won game changes the live board too: it is cleared first, so the record holds 0
        // and 0 and not a finished match.
        if (IsWon)
        {
            ClearResult(silent: true);
        }

        return new DoubleIntMicroSaveData { Value1 = m_ResultLeft, Value2 = m_ResultRight };
    }

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is not DoubleIntMicroSaveData saved)
        {
            return;
        }

        m_PrevResultLeft = m_ResultLeft = saved.Value1;
        m_PrevResultRight = m_ResultRight = saved.Value2;
        ShowScores();
        RandomizeMaximum();
        // The fresh target may lie at or below a loaded score, which would make the game won or
        // unwinnable. It is lifted to one above the higher score: 7 and 3 give at least 8.
        m_Maximum = Math.Max(m_Maximum, Math.Max(m_ResultLeft, m_ResultRight) + 1);
        // A loaded 9 would need a target of 10, which no single digit can show, so the board
        // starts afresh.
        if (m_Maximum >= Digits)
        {
            ClearResult(silent: true);
        }
    }

    private void Goal(bool right)
    {
        Node.PlaySound(RovidavSounds.NumberTable);
        // All parts belong to the goal that was hit, so it is the keepers who let the ball in that
        // look angry.
        var (numbers, flip, before, keepers, net) = right
            ? (m_RightNumbers, m_RightAnimation, m_PrevResultRight, m_RightHub, m_RightNet)
            : (m_LeftNumbers, m_LeftAnimation, m_PrevResultLeft, m_LeftHub, m_LeftNet);
        SetNumberAnimation(numbers, flip, before, silent: false);
        StaticRunChilds<CharacterEmotions>(
            m_Spectators,
            face => face.PlayExpressionDelayed(ExpressionType.Wow, Rng.Range(1f, 3f))
        );
        StaticRunChilds<SpectatorsChairSH>(m_Spectators, chair => chair.HandsOn());
        Node.PlaySound(RovidavSounds.Goal);
        foreach (var keeper in keepers.Children)
        {
            keeper.Get<CharacterEmotions>()?.PlayExpressionDelayed(ExpressionType.Mad, SecondsToFrown);
        }

        StaticRunChilds<ClipPlayer>(
            net,
            mesh =>
            {
                // Stopping first lets the clip start over when a second goal comes while the net
                // still moves.
                mesh.Stop();
                mesh.Play();
            }
        );
    }

    private void LeftEnd() => EndFlip(m_LeftNumbers, m_ResultLeft, m_LeftParticles);

    private void RightEnd() => EndFlip(m_RightNumbers, m_ResultRight, m_RightParticles);

    /// <summary>
    /// Reads the score when the flip ends, so a goal scored during the flip is already included.
    /// </summary>
    private void EndFlip(Node[] numbers, int result, Node sparkle)
    {
        numbers.ShowOnly(result);
        ParticleManager.CreateEffect(ParticleType.ClothesWear, Vec3.Zero, sparkle, EffectSeconds);
        Node.PlaySound(PickSounds.Treasure);
    }

    private void ShowScores()
    {
        m_RightNumbers.ShowOnly(m_ResultRight);
        m_LeftNumbers.ShowOnly(m_ResultLeft);
    }
}
