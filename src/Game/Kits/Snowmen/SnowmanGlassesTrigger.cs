namespace Marrowvale.Game.Kits;

/// <summary>A snowman's eyes, on which glasses stay only once there is more of it than an outline.</summary>
public class SnowmanGlassesTrigger : CharacterFaceTrigger
{
    public override bool CanMount(Mount? mount) =>
        base.CanMount(mount)
        && GetParentObject() is { } snowman
        && Array.Exists(snowman.GetAllBelow<SnowmanObjectType>(), part => !part.m_Template);
}
