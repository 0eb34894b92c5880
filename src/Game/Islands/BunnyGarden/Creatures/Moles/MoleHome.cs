/*
 * Keeps the hole's position in the save, plays its opening and closing, and moves it to a new
 * spot. The digging state calls EnableHome(false) first, then Displace, then EnableHome(true), so
 * the hole moves while closed.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>The mole's hole, which closes when the mole digs away and opens again somewhere in view.</summary>
public class MoleHome : AutomaticsGardensHome
{
    private const float ScreenBorder = 0.15f;

    /// <summary>Forwards, the hole closes.</summary>
    public OptiTwoStateAnimation m_Animation = null!;
    public Camera? m_Camera;

    public override StateMicroSaveData? GetState() =>
        new Vector3MicroSaveData { ValueV = Get<StaticPosition>()!.GetGamePosition() };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is Vector3MicroSaveData saved)
        {
            Node.Position = saved.ValueV;
            Run<StaticPosition>(position => position.SetGamePosition(saved.ValueV));
            RunChilds<PhysicsBody>(body => body.Refresh());
        }
    }

    public void EnableHome(bool enable)
    {
        // The flag is inverted because playing forwards closes the hole.
        m_Animation.Play(!enable, false);
        Node.PlaySound(GardensSounds.MoleDig);
    }

    /// <summary>
    /// At most 100 points are drawn; if none before the last suits, the last is used untested, even
    /// off screen.
    /// </summary>
    public void Displace() =>
        MoleHomePhysics.Relocate(
            this,
            MoleHomePhysics.RandomPoint,
            point => CameraControll.Instance.IsInScreen(point, ScreenBorder)
        );

    public Node GetParentForMole() => m_Track[^1];
}
