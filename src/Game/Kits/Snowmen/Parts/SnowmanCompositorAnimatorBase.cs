namespace Marrowvale.Game.Kits;

/// <summary>A decoration of the snowman station that holds still while the lift moves.</summary>
public class SnowmanCompositorAnimatorBase : AdvancedBehaviour_Old
{
    public override void OnCreate() => SetStatic(false);

    public virtual void SetStatic(bool isStatic) { }
}
