namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>One eye of the waterfall's rock: poking it changes the fall, and makes the other eye look.</summary>
public class WaterFallEye : InteractableObject
{
    public const string Idle = "_Idle";
    public const string Look = "_Look";
    public const string Pressed = "_Pressed";

    /// <summary>Its clips are named after this node.</summary>
    public ClipPlayer m_Animation = null!;
    public WaterFallEye m_OtherEye = null!;
    public WaterfallCenter m_Center = null!;

    /// <summary>1 for the next mode, -1 for the one before.</summary>
    public int m_Direction;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        PlayAnimation(Pressed);
        if (!m_OtherEye.IsPressed())
        {
            m_OtherEye.PlayAnimation(Look);
        }
        m_Center.Switch(m_Direction);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        if (m_OtherEye.IsPressed())
        {
            PlayAnimation(Look);
        }
        else
        {
            RestBoth();
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        RestBoth();
    }

    public void PlayAnimation(string suffix) => m_Animation.CrossFade(Name + suffix);

    private void RestBoth()
    {
        PlayAnimation(Idle);
        m_OtherEye.PlayAnimation(Idle);
    }
}
