/*
 * Counts physics steps and flips the vibration through the base class at the end of each turn.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Vibrates and rests in turn, about two seconds each.</summary>
public sealed class LoopVibrateEntity : VibrateEntity
{
    private const int StepsPerTurn = 100;

    private int m_VibrateFrame = StepsPerTurn;
    private int m_SilentFrame = StepsPerTurn;
    /// <summary>
    /// Starts true because the base class already switches vibration on at activation.
    /// </summary>
    private bool m_IsOn = true;

    public override void OnPhysicsStep()
    {
        ref int stepsLeft = ref m_IsOn ? ref m_VibrateFrame : ref m_SilentFrame;
        // The turn flips below zero, so 100 lasts 101 steps.
        if (--stepsLeft >= 0)
        {
            return;
        }
        stepsLeft = StepsPerTurn;
        m_IsOn = !m_IsOn;
        Vibrate(m_IsOn);
    }
}
