/*
 * Spawns the real character in its own place under the same parent, hands over the parameters and
 * then destroys itself, either on the first frame when m_Auto is set or when asked.
 */
namespace Marrowvale.Game.Characters;

/// <summary>A placeholder that replaces itself with a character made from a template and its parameter assets.</summary>
public class CharacterPreparator : AdvancedBehaviour_Old
{
    public bool m_Auto;
    public DataDynamicObject? m_DynamicObjectParameters;
    public DataCharacter m_Parameters = null!;
    public Template m_Source = null!;

    public override void OnFirstFrame()
    {
        // A node already on its way out must not spawn another character.
        if (m_Auto && !Node.IsDoomed)
        {
            Create();
        }
    }

    public void CreateObject() => Create();

    public Node Create()
    {
        var character = m_Source.Spawn(Node.Position, Node.Rotation, Node.Parent);
        StaticRun<DynamicObject>(
            character,
            movable =>
            {
                movable.SetParameters(m_DynamicObjectParameters);
                // The id comes from the parameter asset, not from the template.
                movable.SetId(m_Parameters.Name);
            }
        );
        StaticRun<CharacterBase>(character, figure => figure.SetParameters(m_Parameters));
        SceneObjectHelper.SafeDestroyObject(Node);
        return character;
    }
}
