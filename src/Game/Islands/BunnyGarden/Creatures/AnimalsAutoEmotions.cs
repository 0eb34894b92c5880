/*
 * Keeps one routine going that waits a random time, plays an expression and one of three body
 * actions, and then starts its own next round. The m_Auto flag remembers whether the animal should
 * fidget, so activation restarts the routine only when nobody has stopped it. The selector stops
 * it for the tray and starts it again for the game.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>Has an animal that is left alone pull a face and fidget now and then.</summary>
public class AnimalsAutoEmotions : AdvancedBehaviour_Old
{
    private static readonly string[] Actions = ["AutoAction0", "AutoAction1", "AutoAction2"];

    public ExpressionType m_Expresion;
    public float m_MinTime;
    public float m_MaxTime;

    [Transient]
    public bool m_Auto;

    public override void OnCreate() => StartAuto();

    public override void OnActivate()
    {
        if (m_Auto)
        {
            StartAuto();
        }
    }

    public void StartAuto()
    {
        m_Auto = true;
        // Without this, a second start would leave two self-renewing chains running side by side.
        StopAllRoutines();
        StartRoutine(Emote_Method(Rng.Range(0, m_MaxTime)));
    }

    public void StopAuto()
    {
        m_Auto = false;
        StopAllRoutines();
    }

    public virtual ExpressionType GetExpresionToPlay() => m_Expresion;

    private IEnumerator Emote_Method(float wait)
    {
        yield return Wait.Seconds(wait);
        Run<CharacterEmotions>(face =>
        {
            face.ClearCoolDowns();
            face.PlayExpression(GetExpresionToPlay());
        });
        // The remainder picks the action: a roll of 7 gives 7 % 3 = 1, so AutoAction1.
        Run<BeeAnimator>(body => body.StopPlay(Actions[Rng.Range(0, 100_000) % Actions.Length]));
        StartRoutine(Emote_Method(Rng.Range(m_MinTime, m_MaxTime)));
    }
}

/// <summary>Keeps an animal from acting by itself while it sits in the tray.</summary>
public class AnimalsAutoSelector : SelificatorBase
{
    public override void SetGui() => Run<AnimalsAutoEmotions>(emotions => emotions.StopAuto());

    public override void SetGame() => Run<AnimalsAutoEmotions>(emotions => emotions.StartAuto());
}
