namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The snake dragon's face, which shows nothing else while its jaw is open.</summary>
public class SnakeDragonEmotions : CharacterEmotions
{
    public const string OpenClip = "OpenA";
    public const string CloseClip = "CloseA";
    private const float JawSeconds = 0.4f;

    public bool m_Enabled = true;

    /// <summary>Lets an expression through within its cooldown.</summary>
    public bool m_ForcedPlay;

    public override bool IsBusy() => !m_Enabled;

    public override bool CanPlay(ExpressionType type, bool silent) => m_ForcedPlay || base.CanPlay(type, silent);

    public void EnableEmotions(bool on)
    {
        m_Enabled = on;
        if (!on)
        {
            // The end of an earlier expression would shut the jaw.
            StopAllRoutines();
            Run<CharacterSound>(voice => voice.StopAllSounds());
            Play(ExpressionType.Default);
        }
    }

    public void Open()
    {
        EnableEmotions(false);
        GetAnimation().OrNull()?.CrossFade(OpenClip, JawSeconds);
    }

    public void Close()
    {
        EnableEmotions(true);
        GetAnimation().OrNull()?.CrossFade(CloseClip, JawSeconds);
    }

    public void SetForcedPlay(bool forced) => m_ForcedPlay = forced;

    public void PlayForced(ExpressionType type)
    {
        SetForcedPlay(true);
        PlayExpression(type);
        SetForcedPlay(false);
    }
}
