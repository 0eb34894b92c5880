/*
 * Hands out the cached game recommendations and videos one field at a time. Entries are found by
 * searching the list on every call, by id or by text, and the "next" video is found by its
 * position. Nothing is changed here, so the answers follow whatever record is cached at that
 * moment.
 */
using Brindle.Core.Entities.VideoContent;

namespace Marrowvale.Learning.Sdk;

// The home screen's rows: the publisher's other games, and the videos.
public sealed partial class BrindleDLLManager
{
    /// <summary>
    /// A missing record or a missing list becomes an empty list, so the searches below need no null
    /// check.
    /// </summary>
    private List<Video> Videos => videoContentDTO?.video ?? [];

    public List<int> GameRecommendationIDs() => Each(gameRecommendation?.recommendation, game => game.Id);

    public List<string> GameRecommendationName() => Texts(gameRecommendation?.recommendation, game => game.GameId);

    /// <summary>The address of this game's icon.</summary>
    public string CurrentGameLink() => Cached(gameRecommendation?.current).IconURL ?? "";

    public int GameRecommendationVersion() => Cached(gameRecommendation?.current).Version;

    /// <summary>
    /// Returns GameId; the value of GameName comes from GameRecommendationGameName.
    /// </summary>
    public string GameRecommendationName(int id) => Recommended(id).GameId ?? "";

    public string GameRecommendationGameName(int id) => Recommended(id).GameName ?? "";

    public string GameRecommendationIconUrl(int id) => Recommended(id).IconURL ?? "";

    public string GameRecommendationDescription(int id) => Recommended(id).Description ?? "";

    public string GameRecommendationGameUrl(int id) => Recommended(id).GameURL ?? "";

    public int GameRecommendationPriority(int id) => Recommended(id).Priority;

    /// <summary>
    /// The text is compared with GameId, so pass a value from GameRecommendationName, not from
    /// GameRecommendationGameName.
    /// </summary>
    public string GameRecommendationIconUrl(string byName) => Recommended(byName).IconURL ?? "";

    public string GameRecommendationDescription(string byName) => Recommended(byName).Description ?? "";

    public string GameRecommendationGameUrl(string byName) => Recommended(byName).GameURL ?? "";

    public int GameRecommendationPriority(string byName) => Recommended(byName).Priority;

    public List<int> VideosDetailIDs() => Each(Videos, video => video.Id);

    public string VideoThumbnailUrl(int id) => VideoWith(id).VideoThumbnailURL ?? "";

    public string VideoTitle(int id) => VideoWith(id).VideoTitle ?? "";

    public int VideoLength(int id) => VideoWith(id).VideoLength;

    public int NoOfChunksInVideo(int id) => VideoWith(id).NoOfVideoChunks;

    public string VideoUrl(int id) => VideoWith(id).VideoURL ?? "";

    public string VideoDescription(int id) => VideoWith(id).Description ?? "";

    public string VideoDescription(string videoURL) =>
        First(Videos, video => video.VideoURL == videoURL).Description ?? "";

    public string NextVideoThumbnailUrl(string videoURL) => VideoAfter(videoURL).VideoThumbnailURL ?? "";

    public string NextVideoTitle(string videoURL) => VideoAfter(videoURL).VideoTitle ?? "";

    public int NextVideoLength(string videoURL) => VideoAfter(videoURL).VideoLength;

    public string NextVideoURL(string videoURL) => VideoAfter(videoURL).VideoURL ?? "";

    public int NoOfChunksInNextVideo(string videoURL) => VideoAfter(videoURL).NoOfVideoChunks;

    /// <summary>
    /// Of three videos, index 2 gives true and index 1 false. An unknown id has index -1, which
    /// gives true only when the list is empty (-1 &gt;= -1).
    /// </summary>
    public bool IsLastVideo(int id) => Videos.FindIndex(video => video.Id == id) >= Videos.Count - 1;

    public bool IsLastVideo(string videoURL) => PositionOfVideo(videoURL) >= Videos.Count - 1;

    private Recommendation Recommended(int id) => First(gameRecommendation?.recommendation, game => game.Id == id);

    private Recommendation Recommended(string name) =>
        First(gameRecommendation?.recommendation, game => game.GameId == name);

    private Video VideoWith(int id) => First(Videos, video => video.Id == id);

    /// <summary>
    /// Gives the first match, or -1 when no video has this address; VideoAfter builds on that -1.
    /// </summary>
    private int PositionOfVideo(string videoURL) => Videos.FindIndex(video => video.VideoURL == videoURL);

    /// <summary>
    /// Wraps around: of three videos, the last has position 2, index 3 does not exist, and the
    /// first video is taken. An unknown address has position -1, so index 0 is again the first.
    /// With an empty list, Cached receives null.
    /// </summary>
    private Video VideoAfter(string videoURL) =>
        Cached(Videos.ElementAtOrDefault(PositionOfVideo(videoURL) + 1) ?? Videos.FirstOrDefault());
}
