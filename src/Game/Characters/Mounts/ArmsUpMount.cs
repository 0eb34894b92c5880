namespace Marrowvale.Game.Characters;

/// <summary>A thing held up in one hand, mirrored where it would otherwise point the wrong way.</summary>
public class ArmsUpMount : Mount
{
    private const float InFrontOfHand = 0.2f;

    /// <summary>It is drawn the other way round, and so mirrored in the left hand already.</summary>
    public bool m_InitialFlip;

    /// <summary>It is mirrored in the right hand even when held upright.</summary>
    public bool m_Flip;

    public bool IsInitialFlip() => m_InitialFlip;

    public bool MustFlipOnRightHand() => m_Flip;

    public override void SetPlacementOnMounted(CharacterTrigger trigger)
    {
        var position = GetPositionOffset(trigger);
        var rotation = GetRotationOffset(trigger);
        var mirroredByHand = trigger is CharacterTriggerHand { m_RightHand: true } && (m_Flip || rotation != Vec3.Zero);
        var side = mirroredByHand == m_InitialFlip ? 1 : -1;
        GlideOnto(
            trigger,
            new Vec3(position.X * side, position.Y, position.Z - InFrontOfHand),
            rotation.WithZ(rotation.Z * side),
            new Vec3(side, 1, 1)
        );
    }
}
