/*
 * Shows a fuel level from 0 to 1 on the hint's gauge object. SetProc stores the level even while
 * there is no gauge, StartHint applies it once the base has run, and RefreshProc does the work for
 * both.
 */
namespace Marrowvale.Game.Creatures;

/// <summary>The fuel gauge over a colour dragon, which blinks when it is empty.</summary>
public class ColorDragonHint : ProceduralHint
{
    private const float Empty = 0.0001f;

    [Transient]
    public float m_Proc;

    // The fire asks in every frame, mostly for what is shown already.
    private Node? _posed;
    private float _posedAt;
    private OptiMomentFactorAnimation[] _needles = [];

    public void PostCharacterCreate() => m_Center = m_Destination = FindInObjectScope("HintPosition") ?? Node;

    public override void StartHint()
    {
        base.StartHint();
        RefreshProc();
    }

    public void SetProc(float value)
    {
        m_Proc = Maths.Clamp01(value);
        RefreshProc();
    }

    public void RefreshProc()
    {
        var gauge = m_Hint?.GetObject();
        // A new gauge object is posed even at an unchanged level, since its needles have not been
        // set yet.
        if (gauge == null || (gauge == _posed && m_Proc == _posedAt))
        {
            return;
        }

        _needles = gauge == _posed ? _needles : gauge.GetAllBelow<OptiMomentFactorAnimation>();
        _posed = gauge;
        _posedAt = m_Proc;
        foreach (var needle in _needles)
        {
            needle.SetF(m_Proc);
        }

        ShowBlink(gauge["Blink"]);
    }

    private void ShowBlink(Node blink)
    {
        var isEmpty = m_Proc < Empty;
        blink.Get<ClipPlayer>()!.Enabled = isEmpty;
        // With fuel in the tank the clip is off, so the children are switched on, whatever state
        // it left them in.
        for (var i = 0; !isEmpty && i < blink.Children.Count; i++)
        {
            blink.Children[i].SetActive(true);
        }
    }
}
