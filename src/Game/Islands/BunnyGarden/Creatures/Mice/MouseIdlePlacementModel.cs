namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A field mouse's idle moment; with a load it has no paws free for actions.</summary>
public class MouseIdlePlacementModel : HogIdlePlacementModel
{
    private const float LongestRest = 3;

    public override void ConstructOwn()
    {
        var isCarrying = ((HogBehaviourModel)m_Parent).IsCarrying;
        if (isCarrying || !TryAction())
        {
            m_Time = Rng.Range(RestSeconds, LongestRest);
            this.Animate(isCarrying ? MouseBehaviourModel.IdleWithFruitClip : AnimalSteps.IdleClip);
        }
    }
}
