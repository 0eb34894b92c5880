/*
 * Shows one language's flag in the picker and moves the tick between the flags on the stage.
 * SetFlagNLang sets the tick and starts the image download, whose result arrives in LoadImage.
 * SetLang records the choice only in isSelected and the ticks; it does not change the family's
 * language.
 */
namespace Marrowvale.Learning.Shell;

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
        // Without a texture the image and flagSprite stay as they were.
        if (texture == null)
        {
            return;
        }

        picker.DisableWorkingScreen();
        flagImage.Sprite = flagSprite = Sprite.Of(texture);
        // Goes by the family's language, not by isSelected, so a flag that SetLang has ticked is
        // not passed on here for that alone.
        if (IsCurrentLanguage)
        {
            picker.ShowAsCurrent(flagSprite);
        }
    }

    public void SetLang()
    {
        foreach (var flag in Stage.FindAll<FlagIcon>())
        {
            flag.isSelected = flag == this;
            flag.tickImage.Node.SetActive(flag.isSelected);
        }
    }

    public Sprite? GetSprite() => flagSprite;
}
