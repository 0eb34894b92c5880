namespace Marrowvale.Learning.Shell;

/// <summary>Holds the templates with which a game could give the learning screens its own look.</summary>
public sealed class BrindleCustomizationManager : Component
{
    public List<Template> CustomizationTemplates = [];
}
