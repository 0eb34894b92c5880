namespace Marrowvale.Learning.Accounts;

/// <summary>The avatars of the settings, whose pictures are loaded when they are first shown.</summary>
internal static class AvatarPictures
{
    public static List<BrindleSettings.QuestionEntity> All
    {
        get
        {
            var settings = Controller.GetBrindleSettings();
            settings.SetupAvatarLists();
            return settings.Avatars;
        }
    }

    /// <summary>An index that is not in the list shows the first avatar.</summary>
    public static void Show(int index, UiImage image)
    {
        if ((All.ElementAtOrDefault(index) ?? All.FirstOrDefault()) is not { } avatar)
        {
            return;
        }
        if (avatar.ImagePath != "")
        {
            avatar.Image ??= Catalog.Load<Sprite>(avatar.ImagePath);
        }
        image.Sprite = avatar.Image ?? image.Sprite;
    }
}
