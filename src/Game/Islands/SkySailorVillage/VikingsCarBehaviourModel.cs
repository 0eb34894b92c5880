namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The flying car, which stays level however it is flung.</summary>
public class VikingsCarBehaviourModel : ScateboardBehaviourModel
{
    private bool m_CarIsActive;

    public override void OnActivate() => SetFlyMode(m_CarIsActive);

    public override void SetFlyMode(bool fly)
    {
        base.SetFlyMode(fly);
        m_CarIsActive = fly;
    }

    public override void UpdateRotatorRotation() { }

    public override void UpdateRotatorAngle() { }
}
