namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>The rotary saw: its blade spins under a finger, and screams when it bites.</summary>
public class VikingsRotSaw : BoilPistol
{
    public ClipPlayer m_Animation = null!;

    public override void OnCreate()
    {
        Track(Contact, Contact);
        PrepareSound(VikingSounds.SawRun);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        m_Animation.Play();
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        m_Animation.Stop();
    }
}
