namespace Marrowvale.Content.Effects;

/// <summary>The look of every named particle effect. The emitter that code colours or sizes is on the effect's root.</summary>
internal static partial class EffectLibrary
{
    public static ParticleManager AddManagerTo(Node node) =>
        node.Add(() => new ParticleManager { m_Parameters = Parameters() });

    /// <summary>The table for the game scene's particle manager.</summary>
    public static DataParticleManager Parameters() =>
        new() { Name = "Particles", m_Particles = [.. Recipes().Select(recipe => Entry(recipe.Key, recipe.Value))] };

    private static IEnumerable<KeyValuePair<ParticleType, Action<Node>>> Recipes() =>
        [.. Magic, .. Liquids, .. Breakage, .. Household, .. Garden];

    private static EffectData Entry(ParticleType type, Action<Node> recipe)
    {
        var name = type.ToString();
        return new EffectData
        {
            m_EffectType = type,
            m_TemplateString = name,
            m_Template = new Template(name, Build),
        };

        Node Build()
        {
            var root = new Node(name);
            recipe(root);
            return root;
        }
    }
}
