/*
 * Switches the dragon's clip players off in the tray and on in the game. SetGui starts a countdown
 * in physics steps, at whose end the players stop, while SetGame and ResetState start them at once
 * and drop a running countdown. PostCharacterCreate has to collect the players first, after the
 * parts have been added.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>Stills a colour dragon in the tray, once it has had a moment to take its idle pose.</summary>
public class ColorDragonSelectificator : CharacterSelectificator
{
    private const int StepsToSettle = 10;

    private ClipPlayer[] m_Animations = [];
    private int m_Refresh;
    private bool m_Enabled;

    public void PostCharacterCreate() => RunChilds<ClipPlayer>(AddAnimation);

    public void AddAnimation(ClipPlayer animation) => m_Animations = [.. m_Animations, animation];

    public override void ResetState()
    {
        base.ResetState();
        Animate(true);
    }

    public override void SetGui()
    {
        base.SetGui();
        Animate(false);
        RunChilds<ColorDragonFire>(fire => fire.EnableFire(false));
        Run<ColorDragonFlipDragger>(dragger => dragger.SetFlip(false));
    }

    public override void SetGame()
    {
        base.SetGame();
        Animate(true);
    }

    public void Animate(bool on)
    {
        m_Enabled = on;
        m_Refresh = on ? 0 : StepsToSettle;
        if (on)
        {
            SwitchAnimations();
        }
    }

    public override void OnPhysicsStep()
    {
        // With StepsToSettle at 10 the tenth step switches, and at 0 nothing is pending.
        if (m_Refresh > 0 && --m_Refresh == 0)
        {
            SwitchAnimations();
        }
    }

    private void SwitchAnimations()
    {
        foreach (var animation in m_Animations.Where(animation => animation != null))
        {
            animation.Enabled = m_Enabled;
        }
    }
}
