namespace Marrowvale.Harness;

// What the world has in place of the outside. All of it outlives a restart.
public partial class TestWorld
{
    public TestNetwork Web { get; } = new();

    public TestVideoDecoder Video { get; } = new();

    public TestBrowser Browser { get; } = new();

    /// <summary>The addresses that would have opened in a browser or mail program.</summary>
    public List<string> OpenedAddresses { get; } = [];

    public HeardSounds Sounds { get; } = new();

    public TestDisk Disk { get; } = new();

    private void ConnectOutside()
    {
        SoundSystem.Started += clip => Sounds.Played.Add(clip.Name);
        Disk.ChangesLeft = int.MaxValue;
        Engine.Storage.Disk.Current = Disk;
        Engine.Storage.DataFolder.Open(DataFolder);
        BackgroundFiles.Settle();
        Network.Transport = Web;
        MediaHost.VideoDecoder = Video;
        MediaHost.Browser = Browser;
        Opener.Host = new RecordingOpener(OpenedAddresses);
    }
}
