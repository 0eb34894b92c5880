/*
 * Rests a hedgehog in its den until food that passes FoodTest comes into range, asking again each
 * time the idle time runs out.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hedgehog rests at home, and looks out for fruit every few seconds.</summary>
public class HogHomeIdlePlacementModel : AutomaticsTrackIdlePlacementModel
{
    protected bool m_InvertFlip;

    private HogBehaviourModel Hog => (HogBehaviourModel)m_Parent;

    public override void Construct()
    {
        base.Construct();
        // On arrival HogHomePlacementModel faces it the other way, so here it turns round.
        this.Face(right: !m_InvertFlip);
        ReleaseObject();
    }

    public override float GetIdleTime() => 3;

    public override void IdleEnd()
    {
        // Rewound before the look, so that without food the next one comes 3 seconds later.
        m_Time = GetIdleTime();
        if (WantsOut())
        {
            m_Parent.CreatePlacementModel(AnimalStates.HomeOut);
        }
    }

    public virtual void ReleaseObject() => this.Animate(AnimalSteps.IdleClip);

    public virtual bool FoodTest(FoodParameters food) => Hog.FoodTest(food);

    protected virtual bool WantsOut() => Hog.SeesFood(FoodTest);
}
