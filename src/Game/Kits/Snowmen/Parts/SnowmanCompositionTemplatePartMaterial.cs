namespace Marrowvale.Game.Kits;

/// <summary>The fading outline of a ghost in the snowman kit.</summary>
public class SnowmanCompositionTemplatePartMaterial : GhostOutline
{
    public bool IsBody() => Get<SnowmanObjectType>()?.m_Type == SnowmanViewType.Body;
}
