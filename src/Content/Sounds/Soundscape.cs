using Marrowvale.Engine.Audio.Synthesis;
using static Marrowvale.Content.Sounds.AmbienceRecipes;

namespace Marrowvale.Content.Sounds;

/// <summary>The sounds of one place: its music, a faint bed of sound, and a call now and then.</summary>
internal sealed record Soundscape(string Name, Recipe? Music, Recipe? Bed, Recipe[] Calls)
{
    // This reach is longer than any floor and any flight over the map, so that the volume is the same all over.
    private const float Everywhere = 100000;

    public static Soundscape Map => new(nameof(Map), Themes.Map, null, Gulls);
    public static Soundscape Castle => new(nameof(Castle), Themes.Castle, Meadow, Birds);
    public static Soundscape Mountain => new(nameof(Mountain), Themes.Mountain, Cave, Miners);
    public static Soundscape WitchHouse => new(nameof(WitchHouse), Themes.WitchHouse, Night, Owls);
    public static Soundscape SkyVillage => new(nameof(SkyVillage), Themes.SkyVillage, HighWind, Rigging);
    public static Soundscape DragonPlayground => new(nameof(DragonPlayground), Themes.DragonPlayground, Meadow, Birds);
    public static Soundscape WinterWorkshop => new(nameof(WinterWorkshop), Themes.WinterWorkshop, HighWind, Sleighs);
    public static Soundscape Harbour => new(nameof(Harbour), Themes.Harbour, Shore, Gulls);
    public static Soundscape Garden => new(nameof(Garden), Themes.Garden, Meadow, Birds);
    public static Soundscape HalloweenMarket => new(nameof(HalloweenMarket), Themes.HalloweenMarket, Night, Owls);

    /// <summary>For one spot of a floor, with a short reach.</summary>
    public static Soundscape Fireside => new(nameof(Fireside), null, Hearth, []);

    /// <summary>For one spot of a floor, with a short reach.</summary>
    public static Soundscape Brook => new(nameof(Brook), null, Trickle, []);

    /// <summary>All its recipes, under the names of their clips.</summary>
    public IEnumerable<(string Name, Recipe Recipe)> Sounds => Loops.Concat(NamedCalls);

    private IEnumerable<(string Name, Recipe Recipe)> NamedCalls =>
        Calls.Select((call, i) => ($"Call_{Name}_{(char)('A' + i)}", call));

    private IEnumerable<(string Name, Recipe Recipe)> Loops
    {
        get
        {
            if (Music != null)
            {
                yield return ("Music_" + Name, Music);
            }
            if (Bed != null)
            {
                yield return ("Ambience_" + Name, Bed);
            }
        }
    }

    /// <summary>
    /// Adds the zones under a node that is level with the view: the island's camera, or the root of one floor.
    /// </summary>
    public Node AddTo(Node parent, float reach = Everywhere) => AddZones(parent, reach, onMap: false);

    /// <summary>Adds the zones to the map, where the reach is measured from the camera.</summary>
    public Node AddToMap(Node parent, float reach = Everywhere) => AddZones(parent, reach, onMap: true);

    private Node AddZones(Node parent, float reach, bool onMap)
    {
        var root = new Node("Sounds" + Name, parent);
        foreach (var (name, recipe) in Loops)
        {
            new Node(name, root).Add(() =>
                new AudioZone
                {
                    m_SoundSource = SoundClip.FromRecipe(name, recipe),
                    m_Distance = reach,
                    m_MapAudio = onMap,
                }
            );
        }
        if (Calls.Length > 0)
        {
            new Node("Calls", root).Add(() =>
                new MultiAudioZone
                {
                    m_SoundSource = [.. NamedCalls.Select(call => SoundClip.FromRecipe(call.Name, call.Recipe))],
                    m_Distance = reach,
                    m_MapAudio = onMap,
                    m_MinTime = 5,
                    m_MaxTime = 14,
                    m_MinPitch = 0.88f,
                    m_MaxPitch = 1.12f,
                }
            );
        }
        return root;
    }
}
