/*
 * Turns an expression into a clip, a peek out of the hole and a squeak, and returns how long it
 * lasts. Play picks the clip, and Squeak may replace the given time with the sound's own length,
 * which then times the return to the default face.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>The mouse's face, which has three clips for all expressions; any lively one brings the mouse out.</summary>
public class MouseEmotions : CharacterEmotions
{
    public const string IdleClip = "MouseEmotionIdle";
    public const string OpenClip = "MouseEmotionOpen";
    public const string LivelyClip = "MouseEmotion";

    private const float FadeSeconds = 0.3f;
    private const float ShortestSound = 0.001f;

    public MouseHole m_Hole = null!;

    public override float Play(ExpressionType type, bool loop = false, bool silent = false, float time = 1)
    {
        var clip = type switch
        {
            ExpressionType.Neutral_NoSound or ExpressionType.Default => IdleClip,
            ExpressionType.Open or ExpressionType.Drink => OpenClip,
            _ => LivelyClip,
        };
        m_Animation.OrNull()?.CrossFade(clip, FadeSeconds);
        if (clip != IdleClip)
        {
            m_Hole.MousePeekOut(true, silent: false);
        }

        var length = silent ? time : Squeak(type, loop, time);
        // Looped expressions stay until another is played, and the idle clip needs no return.
        if (!loop && clip != IdleClip)
        {
            StartRoutine(ResetExpressionToDefaultMethod(length));
        }

        return length;
    }

    private float Squeak(ExpressionType type, bool loop, float length)
    {
        foreach (var voice in GetAll<CharacterSound>())
        {
            voice.StopAllSounds();
            // A voice without a real sound keeps the length so far, and the last audible one wins:
            // from 1, voices of 2.5 and 0 give 2.5.
            length = voice.PlaySound(type, loop) is > ShortestSound and var seconds ? seconds : length;
        }

        return length;
    }
}
