namespace Marrowvale.Game.Props;

/// <summary>Seats a simple creature, which goes back to its usual motion when it is taken out.</summary>
public class PrimitiveCharacterSnapper : CharacterSnapper
{
    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        Run<PrimitiveCharacterAnimator>(animator => animator.SetMainAnimation(animator.m_NormalAnimation));
    }
}

/// <summary>A plain holder meant for simple creatures, which keep their own motion in it.</summary>
public class PrimitiveAnimationSnapperHolder : SnapperHolder;
