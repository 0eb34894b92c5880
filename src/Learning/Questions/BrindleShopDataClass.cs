namespace Marrowvale.Learning.Questions;

/// <summary>A tier of the coin shop: so many questions for so many coins, and how many are done.</summary>
public sealed class BrindleShopDataClass
{
    public int totalQuestions;
    public int totalAttemptedQuestions;
    public int rewardValue;
}
