namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A glass ("stiklinė") in which some things, such as a straw, stay for good.</summary>
public class StiklinesSnapperHolder : SnapperHolder
{
    public List<string> m_NamesOfNonUnssnapping = [];

    public override void SnapSilent(Snapper snapper)
    {
        if (m_NamesOfNonUnssnapping.Contains(RegistratorNamesAndIds.TruncateId(snapper.Name)))
        {
            snapper.RunChildsObjectScope<PhysicsBody>(SceneObjectHelper.Destroy);
        }
    }
}
