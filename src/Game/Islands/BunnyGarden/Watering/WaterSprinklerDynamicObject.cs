namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A sprinkler as a movable thing, which is picked up and put down silently when it is only tapped.</summary>
public class WaterSprinklerDynamicObject : DynamicObject
{
    private bool IsMuted => Get<WaterSprinkler>()?.CheckMuteSounds() == true;

    public override void ObjectPick()
    {
        if (!IsMuted)
        {
            base.ObjectPick();
        }
    }

    public override void ObjectDrop()
    {
        if (!IsMuted)
        {
            base.ObjectDrop();
        }
    }
}
