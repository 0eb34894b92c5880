/*
 * Builds a character's face out of the parts below this template's node. ApplyHeadNormal copies
 * each part onto the given head bone through CopyTransforms, then hands the new mouth player and
 * eye frames to the character's own components, so that these drive the copies and not the
 * template.
 */
namespace Marrowvale.Game.Characters;

/// <summary>On the root of a head template: copies its face, hair and triggers onto a character's head bone.</summary>
public class CharacterHead : Component
{
    private static readonly string[] PlainParts = ["HatTrigger", "FaceTrigger", "EyesMarkers", "NormalHead"];

    public DataCharacterBase? m_Parameters;

    public DataCharacterBase? Parameters => m_Parameters;

    public void ApplyHeadNormal(Node head, Character character)
    {
        Node? Copy(string part) => CopyTransforms(head, part, Vec3.Zero, 1);

        foreach (var part in PlainParts)
        {
            Copy(part);
        }

        // With several players below the mouth the last one wins; with none, null is passed on.
        var mouth = Copy("Mouth")?.GetAllBelow<ClipPlayer>(includeInactive: true).LastOrDefault();
        character.Run<CharacterEmotions>(emotions => emotions.SetAnimation(mouth));
        var frames = Copy("Eyes");
        character.Run<CharacterEyes>(eyes => eyes.SetEyes(frames));
        Copy("Hairs");
    }

    /// <returns>The copy, or null when the template has no such part.</returns>
    public Node? CopyTransforms(Node head, string objectPath, Vec3 displacement, float scale) =>
        Node.Find(objectPath) is not { } part
            ? null
            : part.Copy(
                head,
                copy =>
                {
                    copy.Name = part.Name;
                    copy.SetActive(true);
                    // The shift is scaled along with the part's own position: (1 + 2) * 0.5 = 1.5.
                    copy.LocalPosition = (displacement + part.LocalPosition) * scale;
                    copy.LocalAngles = part.LocalAngles;
                    copy.LocalScale = part.LocalScale * scale;
                }
            );
}
