namespace Marrowvale.Game.Characters;

/// <summary>Holds a thing's flames or sparkles still.</summary>
public class ParticlesSelectificator : SelificatorBase
{
    public List<ParticleEmitter> m_Systems = [];

    private bool m_InGui;

    public override void OnActivate()
    {
        base.OnActivate();
        if (m_InGui)
        {
            StartRoutine(PauseAgain());
        }
    }

    public override void SetGui()
    {
        m_InGui = true;
        m_Systems.ForEach(system => system.Pause());
    }

    public override void SetGame()
    {
        m_InGui = false;
        m_Systems.ForEach(system => system.Play());
    }

    public override void ResetState()
    {
        base.ResetState();
        m_InGui = false;
    }

    /// <summary>Emitters further down are activated after this component, and start by themselves.</summary>
    private IEnumerator PauseAgain()
    {
        yield return Wait.EndOfFrame;
        if (m_InGui)
        {
            SetGui();
        }
    }
}
