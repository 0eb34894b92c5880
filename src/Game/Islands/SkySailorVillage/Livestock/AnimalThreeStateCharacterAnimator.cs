namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The face of an animal that can only open its mouth, drink and talk.</summary>
public class AnimalThreeStateCharacterAnimator : CharacterEmotions
{
    public static string ClipFor(string expression) =>
        expression switch
        {
            "Drink" or "Open" => expression,
            "Neutral" => "Idle",
            _ => "Talk",
        };

    public override MotionClip? GetClipByType(string name) => base.GetClipByType(ClipFor(name));
}

/// <summary>The face of an animal that can open its mouth, drink and talk, and also smile.</summary>
public class AnimalFourStateCharacterAnimator : CharacterEmotions
{
    public override MotionClip? GetClipByType(string name) =>
        base.GetClipByType(name is "Smile" or "Laugh" ? "Smile" : AnimalThreeStateCharacterAnimator.ClipFor(name));
}
