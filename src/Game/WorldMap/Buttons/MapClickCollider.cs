namespace Marrowvale.Game.WorldMap;

/// <summary>A thing on the map that shrinks under the pointer and acts when it is let go.</summary>
public class MapClickCollider : AdvancedBehaviour_Old, IPressable
{
    private const float PressTime = 0.1f;
    private const float ReleaseTime = 0.2f;

    public Node? m_ScaleTransform;
    public float m_MinScale;
    public float m_MaxScale;

    private bool m_Pressed;

    public static bool IsBehindEventObject() =>
        UiEventSystem.Current == null || UiEventSystem.IsPointerOverUi || UiEventSystem.Selected != null;

    public override void OnCreate() => m_ScaleTransform.OrNull()?.LocalScale = Vec3.One * m_MaxScale;

    public override void OnFrame()
    {
        if (m_Pressed && IsBehindEventObject())
        {
            UnPress();
        }
    }

    public virtual void Do() { }

    public virtual void UnPress()
    {
        if (m_Pressed)
        {
            m_Pressed = false;
            ScaleTo(m_MaxScale, ReleaseTime);
        }
    }

    public virtual void Press()
    {
        m_Pressed = true;
        ScaleTo(m_MinScale, PressTime);
    }

    public void OnPointerPressed()
    {
        if (!IsBehindEventObject())
        {
            Press();
        }
    }

    public void OnPointerReleased()
    {
        if (!m_Pressed)
        {
            return;
        }
        UnPress();
        if (!IsBehindEventObject())
        {
            Do();
        }
    }

    public void OnPointerLeft() => UnPress();

    private void ScaleTo(float scale, float time)
    {
        if (m_ScaleTransform != null)
        {
            TweenAdaptive
                .Begin(m_ScaleTransform)
                .Stop()
                .DontUseAdaptivity()
                .LocalScale(Vec3.One * scale, time, fastFlips: true)
                .Go();
        }
    }
}
