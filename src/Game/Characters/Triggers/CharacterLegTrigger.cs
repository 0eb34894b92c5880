namespace Marrowvale.Game.Characters;

/// <summary>The ankle, which wears things that are tied round it.</summary>
public class CharacterLegTrigger : CharacterTrigger
{
    public const string Mark = "MLegTrans";

    public float m_LegWidth = 1;

    public override bool CanMount(Mount? mount) => mount is LegMount && base.CanMount(mount);

    public override string GetTriggerTransformName() => Mark;

    public override void MountSilent(Mount mount)
    {
        base.MountSilent(mount);
        (mount as LegMount)?.SetWidth(m_LegWidth);
    }
}
