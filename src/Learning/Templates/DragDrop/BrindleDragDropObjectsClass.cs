using Brindle.Tween.Utility;
using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>The components of one tile, looked up once for each question.</summary>
public sealed class BrindleDragDropObjectsClass(Node tile)
{
    public readonly Node sceneObject = tile;
    public readonly BrindleDragDropObject brindleDragDropObject = tile.Get<BrindleDragDropObject>()!;
    public readonly Tween.Utility.TweenPanel tweenPanel = tile.Get<Tween.Utility.TweenPanel>()!;
    public readonly BrindleTweenFollow? tweenFollow = tile.Get<BrindleTweenFollow>();
    public readonly BrindleDragHandler? brindleDragHandler = tile.Get<BrindleDragHandler>();

    /// <summary>Whether it is an option that is shown and lies in no slot.</summary>
    public bool IsWaiting => sceneObject.IsActiveSelf && brindleDragHandler is { isDropped: false };
}
