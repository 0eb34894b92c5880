namespace Marrowvale.Game.Kits;

/// <summary>A snowman answers nearly everything with a laugh.</summary>
public class SnowmanEmotions : CharacterEmotions
{
    public override MotionClip? GetClipByType(string name) =>
        base.GetClipByType(name is "Fire" or "Open" or "Eat" or "Neutral" or "Drink" ? name : "Laugh");
}
