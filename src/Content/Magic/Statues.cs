using Marrowvale.Game.Islands.WitchHouse;

namespace Marrowvale.Content.Magic;

/// <summary>The stone and gold that characters can be turned into.</summary>
internal static class Statues
{
    /// <summary>Every look that some part of a character is drawn in.</summary>
    private static readonly Look[] Looks =
    [
        Look.Plain,
        Look.TwoColours,
        Look.ThreeColours,
        Look.Layered,
        Look.Layered | Look.ThreeColours,
    ];

    public static void AddManager(Node managers) =>
        managers.Add(() =>
            new CharacterMaterializationManager
            {
                m_Target = With(Look.Plain),
                m_SourceGold = With(Look.Gold),
                m_SourceStone = With(Look.Stone),
            }
        );

    private static Material[] With(Look finish) => Array.ConvertAll(Looks, look => new Material(look | finish));
}
