namespace Marrowvale.Content.Islands.WitchHouse;

/// <summary>The words for the forest's soft and talking things.</summary>
internal static class ForestWords
{
    private const int Slices = 8;

    /// <summary>The picture of a part bends with a chain of nodes that runs up it.</summary>
    public static void Bends(this Thing thing, string part, params Node[] bones)
    {
        thing[part].Get<SpriteView>()!.DestroyNow();
        thing[part].Add(() => new SkinnedView { Mesh = thing.Art[part].Sprite.ToMesh(1, Slices) }).Bind(bones);
    }

    /// <summary>Linked atoms that stand one above the other, of which the lowest goes with the node.</summary>
    public static Node[] AddSpine(this Node foot, float height, int links, float inertia)
    {
        var atoms = new Node[links + 1];
        for (var i = 0; i <= links; i++)
        {
            var atom = atoms[i] = new Node($"Atom{i}", foot) { LocalPosition = Vec3.Up * (height * i / links) };
            atom.Add(() =>
                new VerletAtom
                {
                    Stable = i == 0,
                    TransformPositioning = i == 0,
                    m_Inertion = inertia,
                }
            );
            if (i > 0)
            {
                atom.Add(() =>
                    new VerletDistanceConstrain
                    {
                        m_TA = atoms[i - 1],
                        m_TB = atom,
                        m_Tensile = 0.5f,
                    }
                );
            }
        }
        return atoms;
    }

    public static T Voiced<T, TCharacter>(this T thing, Voice voice)
        where T : Thing
        where TCharacter : CharacterBase, new()
    {
        thing
            .Add<TCharacter>()
            .SetParameters(
                new DataCharacterBase
                {
                    m_ScaleInGUI = 0.9f,
                    m_WidthInGUI = 2,
                    m_EmotionSound = voice.Takes(),
                }
            );
        return thing;
    }
}
