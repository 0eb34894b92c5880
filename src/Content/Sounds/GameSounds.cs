using Marrowvale.Engine.Audio.Synthesis;

namespace Marrowvale.Content.Sounds;

/// <summary>The sound set-up of the game scene, and the clips that the title and the map take.</summary>
internal static class GameSounds
{
    public static SoundClip TitleMusic => SoundClip.FromRecipe("Music_Title", Themes.Title);

    public static SoundClip Ocean => SoundClip.FromRecipe("Ambience_Ocean", AmbienceRecipes.Ocean);

    /// <summary>Adds the three sound managers, which must exist once, to a node of the game scene.</summary>
    public static void AddManagersTo(Node node)
    {
        node.Add(() =>
            new SoundManager
            {
                m_Parameters = Asset(),
                m_AudioShot = new Template(() => new Node("AudioShot").Add<SoundSource>().Node),
            }
        );
        node.Add<AmbienceManager>();
        node.Add<IngameAudio>();
    }

    /// <summary>A clip for every name of the sound tables but the three that mean silence.</summary>
    public static DataSoundManager Asset() =>
        new()
        {
            m_Pick = Entries(PickRecipes.All),
            m_Drop = Entries(DropRecipes.All),
            m_Castle = Entries(CastleRecipes.Common),
            m_CastleF1 = Entries(CastleRecipes.Floor1),
            m_CastleF2 = Entries(CastleRecipes.Floor2),
            m_CastleF3 = Entries(CastleRecipes.Floor3),
            m_Mountain = Entries(MountainRecipes.Common),
            m_MountainF1 = Entries(MountainRecipes.Floor1),
            m_MountainF2 = Entries(MountainRecipes.Floor2),
            m_MountainF3 = Entries(MountainRecipes.Floor3),
            m_Forest = Entries(ForestRecipes.Common),
            m_ForestF1 = Entries(ForestRecipes.Floor1),
            m_ForestF2 = Entries(ForestRecipes.Floor2),
            m_RockBand = Entries(RockBandRecipes.All),
            m_Map = Entries(MapRecipes.All),
            m_Rovidav = Entries(RovidavRecipes.All),
            m_Vikings = Entries(VikingRecipes.All),
            m_Gardens = Entries(GardensRecipes.All),
            m_XmasMarket = Entries(XmasMarketRecipes.All),
        };

    private static List<CustomSound2> Entries(Dictionary<string, Recipe> recipes) =>
        [
            .. recipes.Select(row => new CustomSound2
            {
                m_SoundEnum = row.Key,
                m_AudioClip = SoundClip.FromRecipe(row.Key, row.Value),
            }),
        ];
}
