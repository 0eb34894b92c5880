namespace Marrowvale.Game.Creatures;

/// <summary>A dragon's part on a finger; a ghost takes its slot, and the parts that sat on it.</summary>
public class DragonCompositorInputPlacementModel : CompositorObjectDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        var kit = Part.GetCompositor()?.m_Composition as DragonComposition;
        kit?.RecreatePart(Part, Part.Get<DragonObjectType>()!.m_Type);
    }
}
