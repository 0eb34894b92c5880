namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>The mouth of the bat cave, where a touch startles a few bats.</summary>
public class BatsEnigmaHoleClick : InteractableObject
{
    private const float CooldownSeconds = 0.2f;

    public RovidavBatsActionWait m_BatsAction = null!;

    private bool m_Cooldown;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        if (m_Cooldown)
        {
            return;
        }

        base.ActionDown(mousePosition, index);
        m_BatsAction.BatsOnClick();
        m_Cooldown = true;
        CallLater(CooldownToggle, CooldownSeconds);
    }

    private void CooldownToggle() => m_Cooldown = false;
}
