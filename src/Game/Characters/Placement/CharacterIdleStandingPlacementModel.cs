/*
 * Settles a character into rest: Construct takes the mood, starts a short tween to unit scale and
 * the idle rotation, registers the character and turns its central decision on; Destruct
 * neutralises the mood and turns that decision off.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A character standing about, in the pose that its decisions ask for and the mood of the place.</summary>
public class CharacterIdleStandingPlacementModel : StandardIdlePlacementModel
{
    private const float SettleSeconds = 0.1f;

    public override void Construct()
    {
        StandardConstruct();
        this.TakeEmotionFromHubs();
        FreshTween()
            .LocalScale(Vec3.One, SettleSeconds, fastFlips: true)
            .LocalRotation(OwnIdleRotation, SettleSeconds)
            .FinishMethod(AllTweensFinished)
            .Go();
        this.RegisterInGame();
        m_Parent.Decide<CentralBehaviourDecisionTypeBase>(true);
        // Comes last, because PlayIdleAnimation takes the animation name from the decision
        // switched on above.
        RefreshActionAnimation();
    }

    public override void RefreshActionAnimation() => this.PlayIdleAnimation();

    public override void Destruct()
    {
        base.Destruct();
        this.SetDefaultEmotion(ExpressionType.Neutral_NoSound);
        m_Parent.Decide<CentralBehaviourDecisionTypeBase>(false);
    }
}
