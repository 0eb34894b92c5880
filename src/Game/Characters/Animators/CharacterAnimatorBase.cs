namespace Marrowvale.Game.Characters;

/// <summary>The running glide of one layer's weight.</summary>
public class AnimationLayerEntity
{
    public Routine? Glide;
}

/// <summary>A character's hold on its animator: its speed, layer weights that glide, and the pull of a drag.</summary>
public class CharacterAnimatorBase : InteractableObject
{
    private const float SkipSeconds = 5;

    /// <summary>Missing on creatures whose body is a clip player.</summary>
    public StateAnimator? m_Animator;
    public float m_Speed = 1;

    private readonly Dictionary<CharacterAnimatorLayer, AnimationLayerEntity> m_Layers = [];

    public override void OnActivate()
    {
        base.OnActivate();
        SetSpeed(m_Speed);
    }

    public override void ResetState()
    {
        base.ResetState();
        StopAllRoutines();
        SetSpeed(1);
        m_Layers.Clear();
    }

    public void SetSpeed(float s)
    {
        m_Speed = s;
        m_Animator?.Speed = s;
    }

    public void SetDragPower(Vec2 p)
    {
        m_Animator?.SetFloat("DragPowerHorizontal", p.X);
        m_Animator?.SetFloat("DragPowerVertical", p.Y);
    }

    /// <summary>Skips ahead, to a pose away from the start of the clip.</summary>
    public void RandUpdate() => m_Animator?.Advance(SkipSeconds);

    /// <summary>Glides at a speed in weights a second; the largest float sets the weight at once.</summary>
    public virtual void SetLayerWeight(CharacterAnimatorLayer layer, float weight, float speed)
    {
        if (layer == CharacterAnimatorLayer.Idle || m_Animator == null)
        {
            return;
        }
        if (m_Layers.Remove(layer, out var running))
        {
            StopRoutine(running.Glide);
        }

        if (speed == float.MaxValue || !IsRunning)
        {
            m_Animator.SetLayerWeight((int)layer, weight);
        }
        else if (m_Animator.GetLayerWeight((int)layer) != weight)
        {
            m_Layers[layer] = new AnimationLayerEntity
            {
                Glide = StartRoutine(MoveToLayerWeight(layer, weight, speed)),
            };
        }
    }

    private IEnumerator MoveToLayerWeight(CharacterAnimatorLayer layer, float weight, float speed)
    {
        var current = m_Animator!.GetLayerWeight((int)layer);
        while (current != weight)
        {
            current = Maths.MoveTowards(current, weight, Clock.Delta * speed);
            m_Animator.SetLayerWeight((int)layer, current);
            yield return null;
        }
        m_Layers.Remove(layer);
    }
}

/// <summary>The layers of a character's animator, by index.</summary>
public enum CharacterAnimatorLayer
{
    Idle,
    Base,
    Legs,
    Dragging,
    RightArm,
    LeftArm,
    DwarfScaler,
}
