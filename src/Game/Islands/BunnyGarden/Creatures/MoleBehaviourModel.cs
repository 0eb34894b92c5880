namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a mole, which digs from hole to hole and brings up a diamond each time.</summary>
public class MoleBehaviourModel : HogBehaviourModel
{
    public const string HomeDisplace = "HomeDisplace";
    public const string HomeDiamond = "HomeDiamond";

    /// <summary>The node in its paws under which a diamond hangs.</summary>
    public const string DiamondPoint = "Diamond";

    public Template m_Template = null!;

    public MoleBehaviourModel()
    {
        Add(PlacementStates.InputDown, typeof(MoleDragPlacementModel));
        Add(AnimalStates.IdleGroundAlt, typeof(MoleDecisionIdlePlacementModel));
        Add(AnimalStates.HomeIdle, typeof(MoleHomeIdlePlacementModel));
        Add(HomeDisplace, typeof(MoleDisplacePlacementModel));
        Add(HomeDiamond, typeof(MoleHomeDiamondPlacementModel));
    }

    public override AutomaticsGardensHome? GetHome() =>
        m_Home = m_Home.OrNull() ?? AutomaticsGardensHome.First<MoleHome>();

    public Template GetTemplate() => m_Template;
}
