namespace Brindle.IntroOutro;

/// <summary>Wipes the intro or outro away when its time is up.</summary>
public sealed class BrindleIntroOutroDisabled : Component
{
    private const float WipeSeconds = 1;
    private const float AfterChoiceSeconds = 0.25f;

    /// <summary>With the wipe and the closing, this must outlast <see cref="BrindleIntroOutroManager.ScreenSeconds"/>.</summary>
    public float timeToDisable = 5;
    public Node wipeScreen = null!;

    public override void OnActivate() => StartRoutine(timetoDisable(timeToDisable));

    public override void OnDeactivate() => StopAllRoutines();

    /// <summary>Ends the shop's intro, which has no time limit.</summary>
    public void wipeScreenEnable() => StartRoutine(timetoDisable(AfterChoiceSeconds));

    public void OnClickClose_StopAudioSource() => MathsTemplateSoundManager.m_instance.StopAllSounds();

    private IEnumerator timetoDisable(float t)
    {
        wipeScreen.SetActive(false);
        yield return Wait.Seconds(t);
        wipeScreen.LocalPosition = Vec3.Zero;
        wipeScreen.SetActive(true);
        yield return Wait.Seconds(WipeSeconds);
        Get<BrindleIntroTweener>()!.CloseDisable();
    }
}
