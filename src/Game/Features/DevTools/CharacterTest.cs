/*
 * Logs a warning for each gap it finds in the characters of the open scene and of the templates.
 * Do checks parameters, dragger and skeleton itself and hands the sounds to CheckVoice. Nothing is
 * changed, and one failed check does not stop the next.
 */
namespace Marrowvale.Game.Features;

/// <summary>Finds characters that lack parameters, voices or parts.</summary>
public class CharacterTest : ObjectTestBase
{
    public override void Do()
    {
        foreach (var character in GetAllComponents<CharacterBase>())
        {
            WarnIf(character.Parameters is null, "Character base test : parameters == null");
            // A blank DataCharacterBase takes the place of missing parameters, so CheckVoice has
            // an object to read even after the warning above.
            CheckVoice(character.Parameters ?? new(), character.Name);
            WarnIf(
                character.CanObjctBeDragedInGui() && !character.Node.Has<ObjectDragger>(),
                "Character dragger == null " + character.Name
            );
            WarnIf(
                character.Get<CharacterScelet>() is { } skeleton && skeleton.m_Top == null,
                character.Name + " has no top in scelet"
            );
        }
    }

    private static void CheckVoice(DataCharacterBase data, string name)
    {
        foreach (var takes in data.m_EmotionSound)
        {
            WarnIf(takes is null, "Character base test emotion sound == null " + name);
            // A null entry has just been reported; the ?. skips it and the loop goes on.
            takes?.m_Sounds.ForEach(take =>
                WarnIf(take is null, "Character base test emotion sound entity == null " + name)
            );
        }

        Array.ForEach(
            data.m_EmotionSoundNames,
            names => WarnIf(names is null, "Character base test  emotion sound names == null " + name)
        );
    }
}
