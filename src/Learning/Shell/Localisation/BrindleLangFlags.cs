/*
 * Loads the offered languages' flags, lets the player pick one and shows it as the hub's current
 * flag. FetchData asks the Facade for the list; on success InstantiateGO makes one FlagIcon per
 * id, and each icon requests its picture. Icons report back through DisableWorkingScreen, which
 * counts down iconLinkList until the overlay can go. SetLang marks the choice, and SaveBtn applies
 * it.
 */
namespace Marrowvale.Learning.Shell;

/// <summary>The hub's row of flags. Saving changes the flag that the hub shows, not the language.</summary>
public sealed class BrindleLangFlags : Component
{
    public Node parentGO = null!;
    public Node flagTemplate = null!;
    public Node parentTransform = null!;

    /// <summary>The hub's picture of the current language's flag.</summary>
    public UiImage? currentFlag;
    /// <summary>
    /// Filled once by AddFlag and reused from then on; a non-empty list keeps FetchData from asking
    /// again.
    /// </summary>
    public List<Node> cachedIcons = [];

    // One entry for each picture that is still on its way.
    private Queue<string> iconLinkList = [];

    public void FetchData()
    {
        if (cachedIcons.Count == 0)
        {
            Overlay.Hold();
            StartNow();
        }
    }

    public void StartNow()
    {
        var controller = Controller;
        Facade.GetAllFlagNList(
            controller.GetBrindleSettings().Name,
            controller.GetCurrentPlatform(),
            OnSUccess,
            Onfail
        );
    }

    public void InstantiateGO()
    {
        Overlay.Hold();
        iconLinkList = [];
        if (cachedIcons.Count > 0)
        {
            ShowIcons(true);
        }
        else
        {
            Facade.GetAllFlagIDS().ForEach(AddFlag);
        }

        // With cached icons or an empty list of flags no picture is awaited and no callback will
        // come, so the overlay has to be released here.
        ReleaseWhenLoaded();
    }

    /// <summary>One picture has arrived, or never will.</summary>
    public void DisableWorkingScreen()
    {
        // Pictures may arrive in another order than they were queued, so the address taken out
        // need not be the one that arrived. Only the count matters: with three flags, the third
        // call empties the queue.
        iconLinkList.TryDequeue(out _);
        ReleaseWhenLoaded();
    }

    public void HandleParentObj(bool active) => parentGO.SetActive(active);

    public void ShowFlags()
    {
        if (cachedIcons.Count > 0)
        {
            ShowIcons(true);
            HandleParentObj(true);
        }
    }

    public void SaveBtn()
    {
        ShowIcons(false);
        // Without a call to SetLang no icon is selected, even if one shows a tick, and the current
        // flag stays.
        if (cachedIcons.Select(icon => icon.Get<FlagIcon>()!).FirstOrDefault(flag => flag.isSelected) is { } chosen)
        {
            ShowAsCurrent(chosen.GetSprite());
        }

        HandleParentObj(false);
    }

    public void ShowAsCurrent(Sprite? flag)
    {
        // A chosen flag whose picture has not arrived has a null sprite, which leaves the shown
        // one in place.
        if (currentFlag != null && flag != null)
        {
            currentFlag.Sprite = flag;
        }
    }

    private void OnSUccess(string answer)
    {
        EngineLog.Info("Call " + answer);
        InstantiateGO();
    }

    private void Onfail(string answer, int status)
    {
        // Released before the retry is offered, since FetchData takes hold of the overlay again.
        Overlay.Release();
        RetryNotice.Offer(FetchData);
    }

    private void AddFlag(int id)
    {
        var button = flagTemplate.Copy(parentTransform);
        button.SetActive(true);
        var icon = button.Get<FlagIcon>()!;
        icon.picker = this;
        icon.flagIconConstructor = new(
            id,
            Facade.GetFlagLangName(id),
            Facade.GetFlagLangCode(id),
            Facade.GetFlagIsActive(id),
            Facade.GetFlagURL(id),
            Facade.GetFlagVersion(id)
        );
        // Queued before the request, because a callback that came at once would otherwise find
        // nothing to take out, and the entry added afterwards would keep the overlay up. The
        // picker and the record are set earlier still, as SetFlagNLang reads both.
        iconLinkList.Enqueue(icon.flagIconConstructor.FlagUrl);
        icon.SetFlagNLang();
        cachedIcons.Add(button);
    }

    private void ShowIcons(bool shown) => cachedIcons.ForEach(icon => icon.SetActive(shown));

    private void ReleaseWhenLoaded()
    {
        if (iconLinkList.Count == 0)
        {
            Overlay.Release();
        }
    }
}

/// <summary>A language that the services offer.</summary>
public sealed record FlagIconConstructor(
    int Id,
    string Language,
    string Code,
    bool IsActive,
    string FlagUrl,
    int Version
);

/// <summary>One flag in the hub's row, with a tick when it is the chosen one.</summary>
public sealed class FlagIcon : Component
{
    public bool isSelected;
    public FlagIconConstructor flagIconConstructor = null!;
    public BrindleLangFlags picker = null!;
    public UiImage flagImage = null!;
    public UiImage tickImage = null!;
    public Sprite? flagSprite;

    private bool IsCurrentLanguage => flagIconConstructor.Code == Family.ConvertedLang();

    public void SetFlagNLang()
    {
        // Ticks the language in use but leaves isSelected alone.
        tickImage.Node.SetActive(IsCurrentLanguage);
        BrindleDownloadHandler.instance.LoadImage(
            flagIconConstructor.FlagUrl,
            flagIconConstructor.Version,
            LoadImage,
            picker.DisableWorkingScreen
        );
    }

    public void LoadImage(Texture? texture)
    {
        if (texture == null)
        {
            return;
        }

        picker.DisableWorkingScreen();
        flagImage.Sprite = flagSprite = Sprite.Of(texture);
        // Puts the current language's flag in the hub as soon as its picture arrives, without
        // waiting for a save.
        if (IsCurrentLanguage)
        {
            picker.ShowAsCurrent(flagSprite);
        }
    }

    public void SetLang()
    {
        // Every icon found is rewritten, so choosing one also clears the earlier choice and its
        // tick.
        foreach (var flag in Stage.FindAll<FlagIcon>())
        {
            flag.isSelected = flag == this;
            flag.tickImage.Node.SetActive(flag.isSelected);
        }
    }

    public Sprite? GetSprite() => flagSprite;
}
