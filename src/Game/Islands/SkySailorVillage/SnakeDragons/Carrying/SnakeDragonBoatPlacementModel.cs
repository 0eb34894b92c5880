/*
 * Lunges at a point just above the boat's mark, hits the boat on arrival and then ends the action.
 * Update drives this through two states, Approaching and Swinging, and the mad face is only
 * scheduled at the hit.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon gives the boat a shove with its nose.</summary>
public class SnakeDragonBoatPlacementModel : SnakeDragonTakeAndPlacementModelBase
{
    public const string Mark = "BoatPos";
    private const float AboveMark = 0.4f;
    private const float LungeSpeed = 8.5f;
    private const float SecondsToSulk = 1;

    public override void Construct() => SetOff();

    public override void Update()
    {
        switch (m_AnimationState)
        {
            case Approaching when Approach(LungeSpeed):
                Target.RunChilds<SnakeDragonBoat>(boat => boat.Hit());
                m_AnimationState = Swinging;
                // From zero, the next update's subtraction already satisfies the Swinging case, so
                // the action ends there.
                m_StateTime = 0;
                Run<CharacterEmotions>(face => face.PlayExpressionDelayed(ExpressionType.Mad, SecondsToSulk));
                break;
            case Swinging when (m_StateTime -= Clock.Delta) <= 0:
                End();
                break;
        }
    }

    /// <summary>
    /// The target must have the mark in its object scope, since the result is used without a null
    /// check.
    /// </summary>
    public override void CalcEndPosition() =>
        m_EndPosition = Target.FindInObjectScope(Mark)!.Position + Vec3.Up * AboveMark;

    public override bool IsObjectStillAvailable() => GiveUpUnless(!Target.IsPressed());
}
