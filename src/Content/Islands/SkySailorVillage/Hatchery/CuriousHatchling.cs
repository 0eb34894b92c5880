namespace Marrowvale.Content.Islands.SkySailorVillage;

/// <summary>A baby dragon that looks out of its egg for food or a bottle held before it.</summary>
internal sealed class CuriousHatchling : InteractableObject
{
    public ClipPlayer Peep = null!;

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.GetRoot().Get<DynamicObject>() is { m_Pressed: true })
        {
            Peep.Stop();
            Peep.Play();
            SoundManager.Instance.CreateAudio(VikingSounds.BabyYes2, 0, loop: false, Node, inGame: true);
        }
    }
}
