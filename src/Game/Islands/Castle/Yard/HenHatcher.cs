namespace Marrowvale.Game.Islands.Castle;

/// <summary>Carries the egg down the hen's chute.</summary>
public class HenHatcher : InteractableObject
{
    public HatchingHen m_Hen = null!;

    /// <summary>The roll's last event.</summary>
    public IEnumerator HatchEgg()
    {
        StartRoutine(m_Hen.BuildCharacterMethod(Get<StateAnimator>()!));
        yield return null;
    }
}
