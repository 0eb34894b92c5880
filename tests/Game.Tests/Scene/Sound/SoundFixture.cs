/*
 * Builds the node that sound tests play through, with the ambience and in-game level managers
 * beside a SoundManager whose map is filled from the sound tables.
 */
using Marrowvale.Engine.Audio.Synthesis;
using Marrowvale.Tests;

namespace Marrowvale.Game.Tests;

/// <summary>Sound managers for a fixture: every name of the tables has a clip, which <c>world.Sounds</c> reports.</summary>
internal static class SoundFixture
{
    public const float ClipSeconds = 2;

    private static readonly string[] Names =
    [
        .. SoundTables.Fields.Where(field => field.Name != nameof(PickSounds.Null)).Select(SoundTables.NameIn),
    ];

    public static SoundManager Add()
    {
        var node = new Node("Sounds");
        node.Add<AmbienceManager>();
        node.Add<IngameAudio>();
        return node.Add(() =>
            new SoundManager
            {
                m_AudioShot = new Template(() => new Node("AudioShot").Add<SoundSource>().Node),
                m_Parameters = new DataSoundManager
                {
                    m_Map =
                    [
                        .. Names.Select(name => new CustomSound2 { m_SoundEnum = name, m_AudioClip = Clip(name) }),
                    ],
                },
            }
        );
    }

    /// <summary>
    /// Each clip has the same tone and length, so tests can tell clips apart only by name.
    /// </summary>
    public static SoundClip Clip(string name) => SoundClip.FromRecipe(name, Instruments.Marimba(440, ClipSeconds));
}
