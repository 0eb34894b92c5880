namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The states of a paint pot, which can also float on the mill's stream.</summary>
public class AcrylicsBehaviourModel : StandardDynamicBehaviourModel
{
    public const string Drift = "Drift";
    public const string DriftIdle = "DriftIdle";

    public AcrylicsBehaviourModel()
    {
        Add(Drift, typeof(AcrylicsDriftPlacementModel));
        Add(DriftIdle, typeof(AcrylicsDriftIdlePlacementModel));
    }

    /// <summary>Puts a pot on the water, with a ripple around it, or takes it off.</summary>
    internal static void SetAfloat(PlacementModelBase model, bool afloat)
    {
        if (afloat)
        {
            model.GetTransform().SetParent(DestinationManager.Instance.m_GameWorldRoot);
        }
        model.GetTransform().Find("WaterWave")?.SetActive(afloat);
        model.SetProcessing(afloat);
    }
}
