namespace Marrowvale.Game.Foundation;

public static class NodeChoices
{
    /// <summary>Shows one of the nodes; with an index that none has, none.</summary>
    public static void ShowOnly(this Node[] choices, int shown)
    {
        for (var i = 0; i < choices.Length; i++)
        {
            choices[i].SetActive(i == shown);
        }
    }
}
