namespace Marrowvale.Game.Characters;

/// <summary>On a mouth whose shapes are nodes: shows the one that a face clip asks for.</summary>
public class CharacterMouthTransformChanger : Component
{
    public List<Node> m_Transforms = [];

    public void SetMouthSprite(int id)
    {
        foreach (var (index, shape) in m_Transforms.Index())
        {
            shape.SetActive(index == id);
        }
    }
}
