namespace Marrowvale.Game.Props;

/// <summary>A tool that is rubbed on an animal's coat.</summary>
public class DynamicBrush : LoopSoundWhileDraggingWithInteractionTargets
{
    public override void OnCreate() => SetType(typeof(HorseBrushEffect));
}
