namespace Marrowvale.Game.Islands.Castle;

/// <summary>What pots and bowls share: a splash has the colour of what they hold.</summary>
internal static class Soup
{
    /// <returns>The splash.</returns>
    public static Node? TintSplash(Node? splash, Node? vessel)
    {
        if (splash != null && vessel?.GetAll<LiquidContainer>() is [.., var soup])
        {
            Array.ForEach(splash.GetAllBelow<ParticleEmitter>(), drops => Misc.SetStartColor(drops, soup.GetColor()));
        }

        return splash;
    }
}
