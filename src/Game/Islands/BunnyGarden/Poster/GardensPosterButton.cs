namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>An arrow that turns the poster to its next or its previous scene.</summary>
public class GardensPosterButton : PushUpInsideDoubleImageButton
{
    public int m_Direction;
    public GardensPoster m_Poster = null!;

    public override void Do()
    {
        Node.PlaySound(PickSounds.Plastic);
        m_Poster.Switch(m_Direction);
    }
}
