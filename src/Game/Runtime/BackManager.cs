using Marrowvale.Game.Features;
using Marrowvale.Game.WorldMap;
using Marrowvale.Learning.Shell;

namespace Marrowvale.Game.Runtime;

/// <summary>Gives each press of the back key to whatever lies on top.</summary>
public class BackManager : AdvancedBehaviour_Old
{
    public static BackManager Instance = null!;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void OnFrame()
    {
        // Under the learning screens the key would act on a game that nobody sees.
        if (Keyboard.WasPressed(Key.Escape) && !BrindleUI.uienabled)
        {
            CloseTopLayer();
        }
    }

    private static void CloseTopLayer()
    {
        if (MoreApps.Instance.OrNull()?.IsOpened() == true)
        {
            MoreApps.Instance.BackButton();
        }
        else if (GrownUps.Instance.OrNull()?.IsOpened() == true)
        {
            GrownUps.Instance.Close();
        }
        else if (KidLock.Instance.OrNull()?.IsOpened() == true)
        {
            KidLock.Instance.Close();
        }
        else if (StickerBook.Instance.OrNull()?.IsOpened() == true)
        {
            StickerBook.Instance.CloseBook();
        }
        else if (!GuiDialogsManager.Instance.CloseDialogs())
        {
            StateManager.Current?.OnBackButton();
        }
    }
}
