/*
 * Asks MagicAnimalManager for one animal for each pair of template and head, and sets them out on
 * a grid with a row for each animal and a column for each head.
 */
namespace Marrowvale.Game.Characters;

/// <summary>Authoring: lays out every animal with every head, to be looked over.</summary>
public class MagicAnimalBuild : Component
{
    private const float Spacing = 3;

    public Template[] m_Animals = [];
    public Template[] m_Heads = [];

    public void Build()
    {
        foreach (var (row, animal) in m_Animals.Index())
        {
            foreach (var (column, head) in m_Heads.Index())
            {
                var record = new MagicAnimalMicroSaveData
                {
                    NewTemplate = animal.Name,
                    HeadName = head.Name,
                    Clothes = new CharacterClothesMicroSaveData(-1),
                };
                // A pair that gives null leaves its cell empty, since places come from the
                // indices.
                if (MagicAnimalManager.Instance.CreateMagicAnimal(record) is { } made)
                {
                    // Counted from zero, head 2 of animal 1 lands at (6, 3).
                    made.Node.Position = new Vec3(column, row) * Spacing;
                    made.Name = head.Name;
                }
            }
        }
    }
}
