namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A hedgehog has landed: it makes up its mind if it has a home here, and otherwise rests like a toy.</summary>
public class HogAfterDragIdlePlacementModel : StandardIdlePlacementModel
{
    public override void Construct()
    {
        if (((HogBehaviourModel)m_Parent).GetHome() == null)
        {
            StandardConstruct();
            return;
        }
        m_Parent.CreatePlacementModel(AnimalStates.IdleGroundAlt);
    }
}
