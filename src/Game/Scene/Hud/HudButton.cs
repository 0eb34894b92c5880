using Marrowvale.Game.Features;

namespace Marrowvale.Game.Scene;

/// <summary>One of the round buttons at the edge of an island's screen.</summary>
public abstract class HudButton : PushUpInsideInteractable
{
    /// <summary>Where the click is heard from; with none it is heard everywhere alike.</summary>
    protected virtual Node? SoundSource => Node;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        SoundManager.Instance.CreateAudio(PickSounds.Plastic, delay: 0, loop: false, SoundSource, inGame: false);
    }
}

/// <summary>Leads from an island back to the map.</summary>
public class MapButton : HudButton
{
    public override void Do()
    {
        CharacterSelection.Instance.ClosePanel();
        (StateManager.Current as GamePlayState)?.OnMap();
    }
}

/// <summary>Opens and closes the character tray.</summary>
public class SelectionButton : HudButton
{
    public override void Do() => CharacterSelection.Instance.TogglePanel();
}

/// <summary>Opens the sticker book.</summary>
public class StickerBookButton : HudButton
{
    public override void Do() => this.AtEndOfFrame(StickerBook.Instance.OpenBook);
}

/// <summary>Closes the sticker book.</summary>
public class StickerBookCloseButton : HudButton
{
    protected override Node? SoundSource => null;

    public override void Do() => this.AtEndOfFrame(StickerBook.Instance.CloseBook);
}
