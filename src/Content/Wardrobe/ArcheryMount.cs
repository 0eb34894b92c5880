namespace Marrowvale.Content.Wardrobe;

/// <summary>Holds a bow or an arrow. Either of them, let go on the other, goes into the free hand.</summary>
internal sealed class ArcheryMount : ArmsUpMount
{
    /// <summary>The tag of the thing that this one leaves in its hand.</summary>
    public string m_PartnerTag = "";

    public override bool CanBeMounted(CharacterTrigger ct) => ct.GetMounted()?.Node.Tag != m_PartnerTag;

    public override void MountImpossible(CharacterTrigger ct)
    {
        var bones = ct.GetParentCharacter()?.Get<CharacterScelet>();
        var free = ct == bones?.m_LeftTrigger ? bones.m_RightTrigger : bones?.m_LeftTrigger;
        if (free?.CanMount(this) == true)
        {
            AddInteraction(this, free, () => free.Mount(this), ct.Node.Position.Z);
        }
    }
}
