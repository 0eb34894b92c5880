namespace Marrowvale.Game.Props;

/// <summary>A cover that opens at a touch; whoever is behind it comes within reach, and greets the finder.</summary>
public class HiddenCharacterBush2 : ClickAnd2StateAnimation
{
    /// <summary>The bodies below these are live while it is open.</summary>
    public Node[] m_OnBodies = [];

    /// <summary>The bodies below these are live while it is closed.</summary>
    public Node[] m_OffBodies = [];

    public ExpressionType m_RevealExpression;
    public float m_RevealDelay;

    public override void SetOn(bool on, bool silent)
    {
        base.SetOn(on, silent);
        Array.ForEach(m_OnBodies, branch => this.EnableBodiesBelow(branch, on));
        Array.ForEach(m_OffBodies, branch => this.EnableBodiesBelow(branch, !on));
        if (on && !silent)
        {
            RunChilds<CharacterEmotions>(Greet);
        }
    }

    private void Greet(CharacterEmotions face)
    {
        face.ClearCoolDowns();
        face.PlayExpressionDelayed(m_RevealExpression, m_RevealDelay, loop: false, silent: false, cut: true);
    }
}
