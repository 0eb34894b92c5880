namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A board that counts goals on cards that flip.</summary>
public class NumberTableBase : InteractableObject
{
    public virtual void ClearResult(bool silent) { }

    /// <summary>Shows one card and, unless silent, flips it.</summary>
    protected static void SetNumberAnimation(Node[] numbers, OptiTwoStateAnimation animation, int number, bool silent)
    {
        numbers.ShowOnly(number);
        if (!silent)
        {
            animation.Play(false, fast: true);
            animation.Play(true, fast: false);
        }
    }
}
