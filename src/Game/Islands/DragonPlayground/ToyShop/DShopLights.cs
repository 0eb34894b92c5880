/*
 * Steps through a row of lights, with at most one lit, and saves the position as a single index.
 * Loading only stores the index; PostLoad then shows it.
 */
namespace Marrowvale.Game.Islands.DragonPlayground;

/// <summary>Lights that each touch moves on by one, and after the last puts out.</summary>
public class DShopLights : InteractableObject
{
    private const int AllOff = -1;

    public Node[] m_Lights = [];
    public bool m_LightsOn;
    public int m_LightIndex = AllOff;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // With three lights the index goes from -1 to 0, 1, 2 and back to -1.
        m_LightIndex = m_LightIndex + 1 < m_Lights.Length ? m_LightIndex + 1 : AllOff;
        ShowLight();
        Node.PlaySound(RovidavSounds.LightMchine);
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = m_LightIndex };

    public override void ApplyState(StateMicroSaveData data) =>
        m_LightIndex = (data as IntMicroSaveData)?.ValueI ?? m_LightIndex;

    public override void PostLoad() => ShowLight();

    private void ShowLight()
    {
        foreach (var (index, light) in m_Lights.Index())
        {
            // AllOff equals no index, so it turns each light off.
            light.SetActive(index == m_LightIndex);
        }
    }
}
