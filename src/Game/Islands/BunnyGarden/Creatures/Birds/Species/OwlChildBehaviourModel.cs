namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An owlet, which never looks for food.</summary>
public class OwlChildBehaviourModel : BroodChickBehaviourModel
{
    private static readonly List<int> Owlets = [];

    protected override List<int> Brood => Owlets;
}
