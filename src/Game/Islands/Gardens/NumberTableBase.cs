namespace Marrowvale.Game.Islands.Gardens;

/// <summary>A board that counts goals on cards that flip.</summary>
public class NumberTableBase : InteractableObject
{
    public virtual void ClearResult(bool silent) { }

    /// <summary>Shows one card and, unless silent, flips it.</summary>
    protected static void SetNumberAnimation(Node[] numbers, OptiTwoStateAnimation animation, int number, bool silent)
    {
        ShowOnly(numbers, number);
        if (!silent)
        {
            animation.Play(false, fast: true);
            animation.Play(true, fast: false);
        }
    }

    protected static void ShowOnly(Node[] numbers, int number)
    {
        for (var i = 0; i < numbers.Length; i++)
        {
            numbers[i].SetActive(i == number);
        }
    }
}
