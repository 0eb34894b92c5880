namespace Marrowvale.Game.WorldMap;

/// <summary>The form in which the parents' reading could come in several languages.</summary>
public class GrownUpData
{
    public string CacheVersion = "";
    public GrownUpLanguage[] GrownUpStuff = [];
}

/// <summary>The parents' reading in one language.</summary>
public class GrownUpLanguage
{
    public string Language = "";
    public string Title = "";
    public string Content = "";
    public string Content2 = "";
    public string HowToPlay1 = "";
    public string HowToPlay2 = "";
    public string HowToPlay3 = "";
    public string HowToPlay4 = "";
    public string Footer = "";
    public string Instructions = "";
}
