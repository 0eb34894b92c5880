/*
 * Each activation names the Duck as mascot, asks for its Robot_Dance on mascotAnimator and plays
 * the outro sound at mascotVolume, so showing the screen again requests all three anew. SetOutro
 * only changes the header and is independent of that.
 */
namespace Brindle.IntroOutro;

/// <summary>The screen after the last question, on which the duck dances.</summary>
public sealed class BrindleOutroScript : Component
{
    public UiLabel OutroHeaderText = null!;
    public StateAnimator mascotAnimator = null!;
    public string OutroAnimName = "RobotDance_Duck";
    public float mascotVolume = 0.5f;

    public override void OnActivate()
    {
        MascotAnimationHandler.SetMascotName(nameof(MascotAnimationHandler.Mascot.Duck));
        MascotAnimationHandler.ChangeAnimationState(
            (int)MascotAnimationHandler.Mascot.Duck,
            MascotAnimationHandler.MascotAnimation.Robot_Dance,
            mascotAnimator
        );
        MathsTemplateSoundManager.m_instance.PlayOutroScreenSound(mascotVolume);
    }

    public void SetOutro(string outroText) => OutroHeaderText.Text = outroText;
}
