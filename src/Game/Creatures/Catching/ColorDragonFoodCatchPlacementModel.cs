/*
 * Supplies the shot chase with the dragon's own MouthEater as its grip, and destroys the shot's
 * node once taken.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>A colour dragon gulps a flying morsel.</summary>
public class ColorDragonFoodCatchPlacementModel : ShotChasePlacementModel
{
    protected override Component FindGrip() => UniversalCatchPlacementModel.OwnPart<MouthEater>(m_Parent);

    protected override void Take(DynamicObject shot) => SceneObjectHelper.SafeDestroyObject(shot.Node);
}
