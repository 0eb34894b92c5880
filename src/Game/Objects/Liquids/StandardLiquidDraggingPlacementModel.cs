/*
 * Poses a dragged vessel by tilting and mirroring its node, acting only when a direction differs
 * from the remembered one. SetRotationFlipDirection stores the node before calling
 * SetFlipDirection, which does nothing without it. Destruct passes 0 for both directions to that
 * node, then lets go of it.
 */
namespace Marrowvale.Game.Objects;

/// <summary>The drag of a cup or jug, which can tilt it and turn its spout towards a receiver.</summary>
public class StandardLiquidDraggingPlacementModel : InputObjForGUIDraggingPlacementModel
{
    private const float TiltDegrees = 40;

    private Node? m_RotationSceneObject;
    private int m_RotateDirection;
    private int m_FlipDirection;

    public override void Destruct()
    {
        if (m_RotationSceneObject != null)
        {
            SetRotationFlipDirection(0, 0, m_RotationSceneObject);
            m_RotationSceneObject = null;
        }

        base.Destruct();
    }

    /// <summary>Each direction is 1 for left, -1 for right and 0 for at rest.</summary>
    public virtual void SetRotationFlipDirection(int rotateDirection, int flipDirection, Node turned)
    {
        m_RotationSceneObject = turned;
        if (flipDirection != m_FlipDirection)
        {
            // Going from 1 to -1, or leaving -1, negates the current tilt at once, so 40 degrees
            // becomes -40; leaving 0, or going from 1 to 0, keeps it.
            var mirrorsTilt = m_FlipDirection == -1 || (m_FlipDirection != 0 && flipDirection != 0);
            SetFlipDirection(flipDirection);
            m_FlipDirection = flipDirection;
            if (mirrorsTilt)
            {
                turned.LocalAngles = turned.LocalAngles.WithZ(-turned.LocalAngles.Z);
            }
        }

        if (rotateDirection != m_RotateDirection)
        {
            m_RotateDirection = rotateDirection;
            TweenAdaptive.Begin(turned).LocalRotation(new(0, 0, rotateDirection * TiltDegrees), PoseSeconds).Go();
        }
    }

    public virtual void SetFlipDirection(int flipDirection)
    {
        if (m_RotationSceneObject is { LocalScale: var scale })
        {
            // Abs drops the old sign first, so a repeated call sets the side instead of toggling
            // it.
            m_RotationSceneObject.LocalScale = scale.WithX(MathF.Abs(scale.X) * Maths.Sign(flipDirection));
        }
    }
}
