/*
 * Plays the picking clip, then creates a fruit and feeds it to the dragon itself.
 * AnimationFinished sets Finished where the base would set Carrying, so nothing is carried or
 * mounted.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon picks a fruit and eats it.</summary>
public class SnakeDragonEatFruitPlacementModel : SnakeDragonTakeAndGivePlacementModelBase
{
    public const string Clip = "FruitTake";
    private const float ChewSeconds = 2;

    public SnakeDragonEatFruitPlacementModel() => m_TakeAnimationName = Clip;

    /// <summary>
    /// The fruit does not exist until SnapObject creates it, so the base's search of the lair would
    /// end the action.
    /// </summary>
    public override bool IsObjectStillAvailable() => true;

    public override bool IsTargetStillAvailable() => true;

    public override void AnimationFinished()
    {
        Neck.CloseJaw();
        Dragon.GetAnimation().Play(SnakeDragonIdlePlacementModel.Clip, QuickFade);
        SnapObject();
        m_AnimationState = Finished;
        SetLongTime(ChewSeconds);
    }

    public override void SnapObject()
    {
        var fruit = Dragon.GetFruitCreator().CreateObject();
        fruit.LocalScale = Vec3.One;
        Dragon.GetEater().EatFood(fruit, 0);
    }
}
