using Marrowvale.Game.Islands.BunnyGarden;

namespace Marrowvale.Content.Building;

/// <summary>The words for animals' homes and the tracks that lead into them.</summary>
internal static class HomeWords
{
    /// <summary>A track of any class through the markers of a group, from outside inwards.</summary>
    public static T AddTrack<T>(this Thing thing, Func<T> make, string group = "Track")
        where T : AutomaticsGardensTrack
    {
        var points = thing.Art[group].Children.Select(thing.NodeOf).ToArray();
        foreach (var point in points)
        {
            // An animal that a save or a touch leaves on the track must go on deciding.
            point.Add<GardenActivityMarker>();
        }
        return thing.Add(() =>
        {
            var track = make();
            track.m_Track = points;
            return track;
        });
    }

    /// <summary>A home of any class. Animals walk to the first point of its group "Track", and hop along the rest.</summary>
    /// <param name="thing">Its origin is the middle of the home range.</param>
    /// <param name="make">Makes the home with its own fields.</param>
    /// <param name="range">How far from home its animals stroll, or are drawn to it.</param>
    /// <param name="foodRange">How far from themselves they see food. Under 9, it never reaches another floor.</param>
    public static T AddHome<T>(this Thing thing, Func<T> make, float range = 6, float foodRange = 7)
        where T : AutomaticsGardensHome =>
        thing.AddTrack(() =>
        {
            var home = make();
            home.m_Home = thing["Track"].Children[0];
            home.m_HomeRangeTransform = thing;
            home.m_FruitRangeTransform = thing;
            home.m_HomeRange = range;
            home.m_FruitRange = foodRange;
            return home;
        });

    /// <summary>Makes a part a holder that takes the named animals straight to the last point of a track.</summary>
    public static T AddDoor<T>(this Thing part, AutomaticsGardensTrack track, params string[] animals)
        where T : SnapperHolder, new() =>
        part.AddHolder<T>(data: new() { m_SnapNames = [.. animals] }, spots: [track.m_Track[^1]]);
}
