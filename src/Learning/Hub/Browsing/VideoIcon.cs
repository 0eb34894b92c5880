/*
 * Holds what one video tile shows and what the player needs to play it. VideoContent fills it
 * through the setters, and VideoPlayerController reads it back through currentVideoIcon for
 * playback, reports and the watched-time record, and finds the next tile by comparing VideoUrl.
 */
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>The tile of one video; a tap plays it.</summary>
public sealed class VideoIcon : Component
{
    public UiImage Thumbnail = null!;
    public UiLabel Title = null!;
    public UiLabel VideoDescriptionText = null!;

    /// <summary>The address of the first chunk.</summary>
    public string VideoUrl = "";
    /// <summary>
    /// The player accepts 1 to 10,000 and apologises for anything else.
    /// </summary>
    public int NoOfChunks;
    public int VideoLength;
    public int videoID;

    public void PlayVideo()
    {
        ReportFrom(
            BrindleScreenNames.VideoContentScreen,
            EventName.VideoScreen_VideoBtn_Clicked,
            new()
            {
                [BrindleEventParameters.video_title] = CurrentVideoTitle(),
                [BrindleEventParameters.video_url] = VideoUrl,
                [BrindleEventParameters.video_length] = VideoLength,
                [BrindleEventParameters.video_chunks] = NoOfChunks,
            }
        );
        LeaveCrumb(BreadCrumbs.Videos_Icon_Button);
        StartMoment(Moments.PlayVideo);
        Overlay.Hold();
        // Must be set before the call below, since the player's reports and its watched-time
        // record read the title, length and id from this tile.
        VideoPlayerController.instance.currentVideoIcon = this;
        VideoPlayerController.instance.GenerateVideoChunkURL(VideoUrl, NoOfChunks, CurrentVideoTitle(), Thumbnail);
    }

    /// <summary>Plays the video after this one.</summary>
    public void CurrentVideoCompleted(VideoPlayer player)
    {
        EngineLog.Info("VIDEO COMPLETED");
        Overlay.Hold();
        // Address, chunk count and title of the next video are all looked up by this tile's own
        // address; the picture handed over is still this tile's.
        VideoPlayerController.instance.GenerateVideoChunkURL(
            Facade.NextVideoURL(VideoUrl),
            Facade.NoOfChunksInNextVideo(VideoUrl),
            Facade.NextVideoTitle(VideoUrl),
            Thumbnail
        );
    }

    public void SetTitle(string title) => Title.Text = title;

    public void SetVideoDescriptionText(string description) => VideoDescriptionText.Text = description;

    public void SetTumbnail(Sprite picture) => Thumbnail.Sprite = picture;

    public void SetUrl(string url) => VideoUrl = url;

    public void SetNoOfChunks(int chunks, int id)
    {
        NoOfChunks = chunks;
        videoID = id;
    }

    public void CurrentVideoLength(int length) => VideoLength = length;

    public UiImage GetImage() => Thumbnail;

    public string CurrentVideoURL() => VideoUrl;

    /// <summary>
    /// Reads the label itself, so text set on it in any other way also ends up in the reports and
    /// the player's heading.
    /// </summary>
    public string CurrentVideoTitle() => Title.Text;

    public int NumberOfChunks() => NoOfChunks;

    public int VideoID() => videoID;

    public int GetVideoLength() => VideoLength;
}
