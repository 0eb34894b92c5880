/*
 * Spawns an OnBoardingPageSpecific for each entry of AvatarPictures.All on the first frame, with
 * its index as title and a shared toggle group, then ticks and stores the first as the starting
 * choice.
 */
using Marrowvale.Learning.Sdk;

namespace Marrowvale.Learning.Accounts;

/// <summary>Fills its node with one choice for each avatar, and ticks the first.</summary>
public sealed class OnBoardingAvatarCreator : Component
{
    public Template PlayerAvatar = null!;
    public UiToggleGroup AvatarToggleGroup = null!;

    public override void OnFirstFrame() => CreateAvatar();

    public void CreateAvatar()
    {
        for (var index = 0; index < AvatarPictures.All.Count; index++)
        {
            var item = PlayerAvatar.Spawn(Node).Get<OnBoardingPageSpecific>()!;
            item.Title.Text = index.AsText();
            item.Join(AvatarToggleGroup);
            ShowAvatarWithIndex(index, item.img!, BrindleSettings.AvatarPose.Normal);
            if (index == 0)
            {
                item.Tick();
                // Must follow Join and Tick, because it stores the label of whichever toggle the
                // group reports as chosen.
                item.GetActiveToggleAvatar();
            }
        }
    }

    public void ShowAvatarWithIndex(int index, UiImage avatarImage, BrindleSettings.AvatarPose pose) =>
        AvatarPictures.Show(index, avatarImage);
}
