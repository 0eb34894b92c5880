using TweenPanel = Brindle.Tween.Utility.TweenPanel;

namespace Brindle.MathsTemplate;

/// <summary>The components of one item in a column.</summary>
public sealed class BrindleLineObjectsClass
{
    public Node sceneObject = null!;
    public BrindleLineDrawObject BrindleLineDrawObject = null!;

    /// <summary>Only question items have one.</summary>
    public BrindleLineDragHandler brindleLineDragHandler = null!;

    /// <summary>Only option items have one.</summary>
    public BrindleLineDropHandler brindleLineDropHandler = null!;
    public Tween.Utility.TweenPanel tweenPanel = null!;
}
