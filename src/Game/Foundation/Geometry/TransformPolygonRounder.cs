namespace Marrowvale.Game.Foundation;

/// <summary>Authoring: smooths the closed outline that a node's children trace, by doubling its corners.</summary>
public class TransformPolygonRounder : AdvancedBehaviour_Old
{
    public void Round() => TransformPolygonRounderEx.Round(Node);
}
