/*
 * Times how long a pasted brush is rubbed against a mouth and rewards the owner when the time is
 * reached. Collider events set and clear m_CurrentMouth, while ActionStay does the timing and
 * calls FinishBrushing, which uses up the paste. ToothPaste supplies new paste through
 * EnableToothPaste and asks HasPaste first.
 */
namespace Marrowvale.Game.Islands.Castle;

/// <summary>A toothbrush: with paste on it, two seconds of rubbing a mouth earn a sparkling smile.</summary>
public class ToothBrush : LoopSoundWhileDragging
{
    private const float BrushingSeconds = 2;
    private const float SmallestStroke = 0.01f;
    private const float VolumeSeconds = 0.2f;
    private const float SqueezeSeconds = 0.4f;
    private const float AtOnce = 0.001f;
    private const float OpenSeconds = 0.5f;
    private const float DustSeconds = 2;
    private const float SmileDelay = 1;

    public ParticleEmitter m_Particle = null!;
    public Node m_PastaObject = null!;
    private float m_BrushTimer;
    private bool m_HasToothpaste;
    private Vec3 m_PrevPosition;
    private MouthEater? m_CurrentMouth;

    public override void Init()
    {
        base.Init();
        m_Audio?.SetParameter(new VolumeTime(VolumeSeconds));
        EnableToothPaste(false, silent: true);
        StopInteraction();
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // The two seconds must be gathered within one press. Leaving the mouth and coming back
        // keeps the time, since StopInteraction does not touch it.
        m_BrushTimer = 0;
        m_PrevPosition = mousePosition;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        StopInteraction();
    }

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        // After a finished brushing the timer stays at its limit, so even fresh paste needs a new
        // press before it counts.
        if (!m_HasToothpaste || m_BrushTimer >= BrushingSeconds || m_CurrentMouth == null)
        {
            return;
        }

        // Only frames with enough movement add time. The old position is kept until a stroke
        // counts, so slow rubbing adds up: at 0.004 a frame along a line, every third frame passes
        // 0.01 and adds its own delta alone.
        if (Vec3.Distance(mousePosition, m_PrevPosition) > SmallestStroke)
        {
            m_BrushTimer += Clock.Delta;
            m_PrevPosition = mousePosition;
        }

        var owner = m_CurrentMouth.GetParentObject();
        owner?.Run<CharacterEmotions>(face =>
            face.PlayExpression(ExpressionType.Open, silent: true, time: OpenSeconds)
        );
        if (m_BrushTimer >= BrushingSeconds)
        {
            FinishBrushing(m_CurrentMouth.Node, owner);
        }
    }

    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider)
    {
        // The mouth is sought from the root of the touched body, so that body need not be the
        // mouth itself. If there are several, the last one is taken.
        if (!m_Pressed || p.GetRoot().GetAll<MouthEater>() is not [.., var mouth])
        {
            return;
        }

        m_CurrentMouth = mouth;
        if (m_HasToothpaste)
        {
            SetSoundEnable(true);
            Misc.EnableEmission(m_Particle, true);
        }
    }

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        // Only a body whose root holds the current mouth ends the brushing; another character
        // moving away does not interrupt it.
        if (m_Pressed && p.GetRoot().GetAll<MouthEater>().Contains(m_CurrentMouth))
        {
            StopInteraction();
        }
    }

    public override void ResetState()
    {
        base.ResetState();
        EnableToothPaste(false, silent: true);
        StopInteraction();
    }

    /// <summary>
    /// The data carries nothing: its presence alone means that there is paste, which is why
    /// ApplyState ignores its content.
    /// </summary>
    public override StateMicroSaveData? GetState() => m_HasToothpaste ? new StateMicroSaveData() : null;

    public override void ApplyState(StateMicroSaveData data) => EnablePaste();

    public bool HasPaste() => m_HasToothpaste;

    public void EnablePaste() => EnableToothPaste(true, silent: true);

    public void EnableToothPaste(bool value, bool silent)
    {
        TweenAdaptive
            .Begin(m_PastaObject)
            .LocalScale(value ? Vec3.One : Vec3.Zero, silent ? AtOnce : SqueezeSeconds)
            .Go();
        // The flag changes at once, while the visible paste may take 0.4 seconds to grow or
        // shrink. HasPaste therefore already answers true on the tube's next frame, and the
        // squeeze is not repeated.
        m_HasToothpaste = value;
    }

    public void StopInteraction()
    {
        Misc.EnableEmission(m_Particle, false);
        SetSoundEnable(false);
        m_CurrentMouth = null;
    }

    private void FinishBrushing(Node mouth, ObjectBase? owner)
    {
        EnableToothPaste(false, silent: false);
        ParticleManager.CreateEffect(ParticleType.MagicDust, Vec3.Back, mouth, DustSeconds);
        Node.PlaySound(CastleSounds.MagicDust);
        // The one-second delay is longer than the half second given to the last open-mouth
        // expression in ActionStay.
        owner?.Run<CharacterEmotions>(face => face.PlayExpressionDelayed(ExpressionType.Smile, SmileDelay));
        // Comes last to clear the mouth; the effect and the smile use the node and owner passed
        // in.
        StopInteraction();
    }
}

/// <summary>A tube that puts paste on the bare toothbrush that it is held against.</summary>
public class ToothPaste : InteractableObject
{
    private ToothBrush? m_Brush;

    public override void ActionStay(Vec3 mousePosition)
    {
        base.ActionStay(mousePosition);
        if (m_Brush != null && !m_Brush.HasPaste())
        {
            m_Brush.EnableToothPaste(true, silent: false);
            Node.PlaySound(CastleSounds.Floor3.Shampoo);
        }
    }

    /// <summary>
    /// The first brush touched is kept until it leaves, so a second one does not replace it.
    /// </summary>
    public override void ColliderEnters(PhysicsBody p, PhysicsBody ownCollider) =>
        m_Brush = m_Brush.OrNull() ?? p.GetRoot().Get<ToothBrush>();

    public override void ColliderExits(PhysicsBody p, PhysicsBody ownCollider)
    {
        if (p.GetRoot().GetAll<ToothBrush>().Contains(m_Brush))
        {
            m_Brush = null;
        }
    }
}
