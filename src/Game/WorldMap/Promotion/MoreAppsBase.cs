/*
 * Turns a downloaded record into picture files: a picture carried in the record is written at
 * once, and one given by address is queued as a request. The base class later reads the stored
 * record back and hands it to Keep.
 */
namespace Marrowvale.Game.WorldMap;

/// <summary>Fetches and stores what the panel of the studio's other games shows.</summary>
public class MoreAppsBase()
    : VersionedAdverts<MoreAppsInfo>("MoreAppsInfo", "MoreAppsVersion", "MoreAppsVersion", "MoreApps", "MoreAppsV2")
{
    protected const string BannerName = "Main";
    protected const string BannerIconName = "MainIcon";

    protected MoreAppsInfo? m_MoreAppsInfo;

    public override void RequestPngs(MoreAppsInfo record)
    {
        // A missing list gives null here and stops just as a bad name does, while an empty list
        // passes. Names become file names, so they are checked before anything is written.
        if (record.AppList?.All(app => DataFolder.IsPlainName(app.Name)) != true)
        {
            Stop();
            return;
        }

        m_PngRequests = [];
        Obtain(BannerName, record.MainBannerImageBinary, record.MainBannerImageUrl);
        Obtain(BannerIconName, record.MainBannerIconBinary, record.MainBannerIconUrl);
        foreach (var app in record.AppList)
        {
            Obtain(app.Name, app.IconBinary, app.IconUrl);
        }
    }

    protected override void Keep(MoreAppsInfo description) => m_MoreAppsInfo = description;

    private void Obtain(string name, string binary, string url)
    {
        if (IsEmbedded(binary))
        {
            SaveFileFrom64(GetPersistentPath(), binary, name + Png);
        }
        else
        {
            AddPngRequest(url, name);
        }
    }
}
