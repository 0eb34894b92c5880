namespace Marrowvale.Game.Creatures;

/// <summary>Lets a colour dragon drip from the parts that it was built of.</summary>
public class ColorDragonWetEffect : WetEffect
{
    public void PostCharacterCreate()
    {
        m_Bodies.Clear();
        FindBodies();
    }
}
