namespace Marrowvale.Game.Features;

/// <summary>The corner of the book that turns one leaf. The arrow that it presses is drawn on whichever page lies there.</summary>
public class StickerBook_PageButtons : PushUpInsideInteractable
{
    private const float PressSeconds = 0.1f;

    public Node? m_Transform;
    public StickerBook_Flipper m_Flipper = null!;

    /// <summary>1 is forward, -1 back.</summary>
    public int m_Direction;

    public void SetTransform(Node? t) => m_Transform = t;

    public override void Do()
    {
        m_Flipper.FlipPage(m_Direction);
        SoundManager.Instance.CreateAudio(PickSounds.Plastic, delay: 0, loop: false, Node, inGame: false);
    }

    public override void TouchEnters(Vec3 mousePosition) => PressArrow(true);

    public override void TouchExits(Vec3 mousePosition) => PressArrow(false);

    public override void ResetState()
    {
        base.ResetState();
        if (m_UseScaling)
        {
            m_Transform.OrNull()?.LocalScale = Vec3.One * m_MaxScale;
        }
    }

    private void PressArrow(bool inside)
    {
        m_Inside = inside;
        if (m_UseScaling && IsRunning && m_Transform != null)
        {
            TweenLocalScale.Begin(m_Transform, PressSeconds, Vec3.One * (inside ? m_MinScale : m_MaxScale));
        }
    }
}
