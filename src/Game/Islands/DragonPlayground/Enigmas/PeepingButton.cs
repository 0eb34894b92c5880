namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>A key behind whose door somebody lives, who comes out when it is nearly open and goes in before it shuts.</summary>
public abstract class PeepingButton : EnigmaButton
{
    private float m_PrevF;

    /// <summary>How far the door must be open.</summary>
    protected abstract float WideEnough { get; }

    public override void Init()
    {
        base.Init();
        m_Animation.SetAnimationProcessMethod(ProcessAnimation);
    }

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        if (silent)
        {
            Peep(on);
        }
    }

    public override void StartClose() => Peep(false);

    public void ProcessAnimation(float f)
    {
        if (m_On && f > WideEnough && m_PrevF <= WideEnough)
        {
            Peep(true);
        }

        m_PrevF = f;
    }

    protected abstract void Peep(bool outside);
}
