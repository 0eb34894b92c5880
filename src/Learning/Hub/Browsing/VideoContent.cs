/*
 * Fills the video list and holds back its reveal until the thumbnails have settled. The static
 * openVideoList event starts FetchVideoList; on success SetUpVideoContent reads the ids from
 * Facade, and AddTile spawns a tile and starts a download for each. Finished and failed downloads
 * alike go through AssignScreenImages, which counts down videoIconIndexQ and at zero calls
 * HomeGameScreenTweens.loadThePanels. The tiles also go into HomeGameScreen's videoIcons, where
 * the player looks for the next video.
 */
using Marrowvale.Learning.Sdk;
using static Marrowvale.Learning.Hub.HubServices;
using static Marrowvale.Learning.Questions.RunServices;

namespace Marrowvale.Learning.Hub;

/// <summary>The list of videos, which is revealed once all its thumbnails are in.</summary>
public sealed class VideoContent : Component
{
    private const int ThumbnailVersion = 1;

    public UiRect VideosHolder = null!;
    public Template videoObject = null!;
    public List<VideoObj> videoObj = [];
    public UiScrollView? scrollViewRect;
    public int countOfVideo;

    /// <summary>
    /// Serves as a counter: an id goes in per download and one comes out per answer, whichever tile
    /// the answer belongs to.
    /// </summary>
    private readonly Queue<int> videoIconIndexQ = [];
    private bool isEventFired;
    private bool isEndEventFired;

    public override void OnCreate()
    {
        // Pairs with OnTearDown: the event is static and would otherwise keep calling this
        // component after it is gone.
        HomeGameScreenTweens.openVideoList += FetchVideoList;
        scrollViewRect?.Changed.Add(ScrollReactCallBack);
    }

    public override void OnTearDown() => HomeGameScreenTweens.openVideoList -= FetchVideoList;

    public void FetchVideoList() =>
        Facade.GetVideosDetail(
            new BrindleVideoContentAPIBody { pid = Family.CurrentPlayerID() },
            Family.GetAuthorizationToken(),
            GameName,
            ServicePlatform,
            OnSuccesFetchVideoList,
            OnFailureFetchVideoList
        );

    public void SetUpVideoContent()
    {
        HomeGameScreen.instance.videoIcons.Clear();
        videoIconIndexQ.Clear();
        var ids = Facade.VideosDetailIDs();
        countOfVideo = ids.Count;
        // Without tiles no thumbnail would settle and nothing would trigger the reveal, so the
        // list is closed here instead.
        if (countOfVideo == 0)
        {
            CloseList();
            Apologise(NoVideoKey);
            return;
        }

        HomeGameScreen.instance.videoIcons.AddRange(ids.Select(AddTile));
        ModifyCellSize(VideosHolder.Get<UiGrid>()!);
        Controller.DestroyQuestionsPanel();
        scrollViewRect?.HorizontalPosition = 0;
    }

    public void AssignScreenImages(UiImage image, Texture? texture)
    {
        if (texture != null)
        {
            image.Sprite = Sprite.Of(texture);
        }

        // With three tiles the count goes 3, 2, 1, 0 and the third answer falls through to the
        // reveal. A null texture counts too, so a failed thumbnail cannot keep the list hidden. An
        // answer that finds the queue empty is ignored.
        if (!videoIconIndexQ.TryDequeue(out _) || videoIconIndexQ.Count > 0)
        {
            return;
        }

        HomeGameScreenTweens.loadThePanels();
        ReportFrom(BrindleScreenNames.HomeScreen, EventName.VideoScreen_Reached);
        Controller.previousScreen = BrindleScreenNames.VideoContentScreen;
        EndMoment(Moments.AppHome_Videos);
    }

    public void ModifyCellSize(UiGrid grid)
    {
        var before = grid.CellSize;
        var list = scrollViewRect?.Node ?? Node;
        TileSizes.ForVideos(grid, Screen.Size, Controller.IsPortraitMode, list.UiRect.Height);
        EngineLog.Info($"The video tiles go from {before} to {grid.CellSize}");
    }

    public void ScrollReactCallBack(Vec2 position)
    {
        if (!isEventFired)
        {
            isEventFired = true;
            Report(EventName.VideoScreen_user_scrolled);
        }

        // Portrait ends near Y 0 and landscape near X 1. The two flags allow one report of each
        // kind until a successful fetch or the back button clears them.
        var isAtEnd = Controller.IsPortraitMode ? position.Y <= 0.1f : position.X > 0.9f;
        if (isAtEnd && scrollViewRect != null && !isEndEventFired)
        {
            isEndEventFired = true;
            Report(EventName.VideoScreen_user_reached_end);
        }
    }

    public void BackButtonEvent()
    {
        isEventFired = isEndEventFired = false;
        Report(EventName.VideoScreen_btn_back);
        LeaveCrumb(BreadCrumbs.Videos_Back_Button);
        ReportFrom(BrindleScreenNames.VideoContentScreen, EventName.HomeScreen_Reached);
        Controller.previousScreen = BrindleScreenNames.HomeScreen;
        DeleteChilds();
    }

    /// <summary>
    /// Walks a snapshot, so the loop does not depend on the child list it is emptying.
    /// </summary>
    public void DeleteChilds() => Array.ForEach(VideosHolder.Node.ChildrenSnapshot(), tile => tile.Destroy());

    private static void CloseList() => HomeGameScreen.instance.CloseContent(isVideoScreenActive: true);

    private void OnSuccesFetchVideoList(string answer)
    {
        isEventFired = isEndEventFired = false;
        SetUpVideoContent();
    }

    private void OnFailureFetchVideoList(string answer, int status) =>
        RecoverOrApologise(status, FetchVideoList, CloseList);

    private VideoIcon AddTile(int id)
    {
        var tile = videoObject.Spawn(VideosHolder.Node).Get<VideoIcon>()!;
        // Queued before the download starts, so that its callback finds an entry to take out.
        videoIconIndexQ.Enqueue(id);
        BrindleDownloadHandler.instance.LoadImage(
            Facade.VideoThumbnailUrl(id),
            ThumbnailVersion,
            texture => AssignScreenImages(tile.GetImage(), texture),
            () => AssignScreenImages(tile.GetImage(), null)
        );
        tile.SetVideoDescriptionText(Facade.VideoDescription(id));
        tile.SetTitle(Facade.VideoTitle(id));
        tile.SetUrl(Facade.VideoUrl(id));
        tile.SetNoOfChunks(Facade.NoOfChunksInVideo(id), id);
        tile.CurrentVideoLength(Facade.VideoLength(id));
        return tile;
    }
}

/// <summary>A video as content can list it; the lists themselves come from the services.</summary>
public sealed class VideoObj
{
    public int ID;
    public string TumbnailURL = "";
    public string Title = "";
    public string VideoUrl = "";
}
