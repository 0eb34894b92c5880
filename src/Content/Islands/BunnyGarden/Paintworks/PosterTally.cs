using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Islands.BunnyGarden;

/// <summary>Counts a popped balloon or a ring of the bell on the poster's counter; the ninth brings a cup.</summary>
internal sealed class PosterTally : InteractableObject
{
    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Score();
    }

    public void Score()
    {
        if (Stage.Find<GardensPosterNumberTable>() is not { } table)
        {
            return;
        }
        table.AddGoal();
        if (table.GetGoalCount() == GardensPosterNumberTable.Highest)
        {
            table.CreateCup();
        }
    }
}
