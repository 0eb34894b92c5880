namespace Marrowvale.Game.Creatures;

/// <summary>The eagle laughs whenever it has no clip for what it feels.</summary>
public class EagleEmotions : CharacterEmotions
{
    public override MotionClip? GetClipByType(string name) =>
        base.GetClipByType(name) ?? base.GetClipByType(nameof(ExpressionType.Laugh));
}
