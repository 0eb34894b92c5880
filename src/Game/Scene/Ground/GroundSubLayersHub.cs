namespace Marrowvale.Game.Scene;

/// <summary>The special grounds of one area, from top to bottom.</summary>
public class GroundSubLayersHub : Component
{
    public List<GroundSubLayer> m_Layers = [];

    public override void OnFirstFrame() => m_Layers.ForEach(layer => layer.SetHub(this));

    public List<GroundSubLayer> GetLayers() => m_Layers;

    /// <summary>The layers below one.</summary>
    public List<GroundSubLayer> GetPossibleDownTownLayers(GroundSubLayer layer) =>
        [.. m_Layers.SkipWhile(other => other != layer).Skip(1)];
}
