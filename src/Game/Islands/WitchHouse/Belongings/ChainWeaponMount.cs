namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A flail in the hand, whose ball swings on its chain only while somebody holds it.</summary>
public class ChainWeaponMount : ArmsUpMount
{
    public CatBall m_Chain = null!;

    public override void OnMountedSilent(CharacterTrigger trigger)
    {
        base.OnMountedSilent(trigger);
        m_Chain.Run(true);
    }

    public override void OnUnMounted(CharacterTrigger ct)
    {
        base.OnUnMounted(ct);
        m_Chain.Run(false);
    }
}
