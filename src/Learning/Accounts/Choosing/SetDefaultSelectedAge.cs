namespace Marrowvale.Learning.Accounts;

/// <summary>Marks the label of the default age. The age page fills it.</summary>
public sealed class SetDefaultSelectedAge : Component
{
    public UiLabel? m_Text;
}
