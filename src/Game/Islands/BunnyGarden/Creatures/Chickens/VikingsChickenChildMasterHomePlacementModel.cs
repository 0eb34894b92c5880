/*
 * Sends a chick to the home point and hides it on arrival by zero scale and switched-off bodies;
 * Destruct undoes both and restarts the automatic emotions.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A chick whose hen is away runs to the walking area's home point and hides there.</summary>
public class VikingsChickenChildMasterHomePlacementModel : VikingsChickenChildAutoPlacementModel
{
    public override void Construct()
    {
        base.Construct();
        if (GroundPath.Instance != null)
        {
            RunTo(GroundPath.Instance.GetHomePosition().XY);
        }
    }

    public override void FixedUpdate() => Chick.TurnBackForMaster(m_Hash);

    public override void EndPointReached()
    {
        Show(false);
        Run<AnimalsAutoEmotions>(emotions => emotions.StopAuto());
    }

    public override void Destruct()
    {
        // Also runs when the chick was interrupted before the end point, so showing it and
        // restarting emotions must work on a chick that was never hidden.
        base.Destruct();
        Show(true);
        Run<AnimalsAutoEmotions>(emotions => emotions.StartAuto());
    }

    private void Show(bool shown)
    {
        GetTransform().LocalScale = shown ? Vec3.One : Vec3.Zero;
        this.EnableBodiesBelow(GetTransform(), shown);
    }
}
