/*
 * Builds each bone path on its parent's, so a change to BodyPath carries over to the neck and the
 * head.
 */
namespace Marrowvale.Game.Characters;

/// <summary>Names the bones of a horse.</summary>
public class HorseScelet : Component
{
    public const string BodyPath = CharacterScelet.ModelPath + "/Body";
    public const string NeckPath = BodyPath + "/Neck";
    public const string HeadPath = NeckPath + "/Head";

    public Node? m_Model { get; private set; }

    public override void OnCreate() => m_Model = Node.Find(CharacterScelet.ModelPath);
}
