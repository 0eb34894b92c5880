namespace Marrowvale.Game.Kits;

/// <summary>A snowman's part on a finger, whose slot gets a ghost at once.</summary>
public class SnowmanCompositorInputPlacementModel : CompositorObjectDraggingPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        SceneObjectHelper
            .GetParent<SnowmanConstructorSH>(GetTransform())
            ?.RecreatePart(Part, Part.Get<SnowmanObjectType>()!.m_Type, check: false);
    }
}
