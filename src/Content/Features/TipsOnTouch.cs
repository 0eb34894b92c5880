/*
 * Plays one tip per touch on a screen that is scaled to nothing between showings. ActionDown
 * starts Show unless _showing is set, and Show loads the scene, opens the screen, waits for the
 * seconds that StartScene returns, then closes it. Tips and Screen must be set before use.
 */
namespace Marrowvale.Content.Features;

/// <summary>The plainest player of magic tips: a touch opens its screen for the length of the next one.</summary>
internal sealed class TipsOnTouch : InteractableObject
{
    private const float IrisSeconds = 0.3f;

    public MagicTips Tips = null!;
    public Node Screen = null!;

    private bool _showing;

    public override void OnActivate()
    {
        // A showing that was cut short would leave the flag set and block later touches.
        _showing = false;
        TweenAdaptive.Begin(Screen).Stop();
        Screen.LocalScale = Vec3.Zero;
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (!_showing)
        {
            StartRoutine(Show());
        }
    }

    private IEnumerator Show()
    {
        _showing = true;
        Tips.LoadScene();
        Iris(Vec3.One, ForestSounds.Floor2.Magic_Mirror_In);
        yield return Wait.Seconds(Tips.StartScene());
        Iris(Vec3.Zero, ForestSounds.Floor2.Magic_Mirror_Out);
        // The scene is finished only after the screen has shrunk, so the picture lasts through the
        // closing.
        yield return Wait.Seconds(IrisSeconds);
        Tips.FinishScene();
        _showing = false;
    }

    private void Iris(Vec3 size, SoundType sound)
    {
        Node.PlaySound(sound);
        TweenAdaptive.Begin(Screen).Stop().LocalScale(size, IrisSeconds).Go();
    }
}
