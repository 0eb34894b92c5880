namespace Marrowvale.Game.Characters;

/// <summary>A thing worn round the ankle.</summary>
public class LegMount : Mount
{
    /// <summary>Fits it to a leg; 1 is its own width.</summary>
    public virtual void SetWidth(float width) { }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        SetWidth(1);
    }

    public override void ResetState()
    {
        base.ResetState();
        SetWidth(1);
    }
}
