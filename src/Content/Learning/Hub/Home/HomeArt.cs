using Marrowvale.Content.Widgets;

namespace Marrowvale.Content.Learning;

/// <summary>The drawings and the server's words that the home screens are made of.</summary>
internal static class HomeArt
{
    public static Sprite Picture(string name) => Art.Sheet("Learning/Hub/Home/Home")[name].Sprite;

    public static Words Text(string name) => Words.As<LocaliseText>("Home_Screen_" + name);
}
