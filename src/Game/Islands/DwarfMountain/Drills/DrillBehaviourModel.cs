namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The states of the ground drill, which hammers by itself for as long as a character holds on.</summary>
public class DrillBehaviourModel : StandardDynamicBehaviourModel
{
    public const string DrillGravity = "DrillGravity";
    public const string DrillIdle = "DrillIdle";

    /// <summary>Where its pivot is, seen from the ground, while it works.</summary>
    public Vec3 m_Displacement;
    public Node m_HandLevelTransform = null!;

    /// <summary>The handle.</summary>
    public SnapperHolder m_Snapper = null!;

    /// <summary>The part that bounces.</summary>
    public Node m_ModelTransform = null!;
    public ParticleEmitter m_Particles = null!;

    public DrillBehaviourModel()
    {
        Add(DrillGravity, typeof(DrillToolWorkingGravityPlacementModel));
        Add(DrillIdle, typeof(DrillToolWorkingIdlePlacementModel));
        Add(PlacementStates.PostDrag, typeof(DrillToolStandardGravityPlacementModel));
        Add(PlacementStates.IdleGround, typeof(DrillToolIdleGroundPlacementModel));
        Add(PlacementStates.UnMountForced, typeof(DrillToolUnmountPlacerModel));
    }

    public override void PostLoad() => m_ModelTransform.LocalPosition = Vec3.Zero;

    public Vec3 GetDisplacement() => m_Displacement;

    public Node GetHandLevelTransform() => m_HandLevelTransform;

    public Node GetModelTransform() => m_ModelTransform;

    public SnapperHolder GetSnapperHolder() => m_Snapper;

    public ParticleEmitter GetParticles() => m_Particles;

    public bool IsCharacterSnapped() => GetCharacter() != null;

    public Node? GetCharacter() => m_Snapper.GetAnySnappedSnapper()?.Node;

    /// <returns>False when nobody holds on, so that it has to fall like anything else.</returns>
    internal bool TryFallWithCharacter()
    {
        if (GetCharacter()?.Get<CharacterBase>() is not { } character)
        {
            return false;
        }

        CreatePlacementModel(DrillGravity, "", new DrillToolWorkingGravityPlacementModelParams(character));
        return true;
    }

    internal void PoseCharacter(Node? character)
    {
        if (m_Snapper is SnapperHolderAnimation handle)
        {
            character?.Get<CharacterAnimator>()?.SetMainAnimation(handle.GetStateName());
        }
    }

    internal void LevelCharacter()
    {
        // This runs in every frame, so the spot is asked and not the holder, which would make a list.
        if (m_Snapper.GetSnapTransform(0).Children is [var character, ..])
        {
            character.LocalPosition = character.LocalPosition.WithZ(0);
        }
    }
}
