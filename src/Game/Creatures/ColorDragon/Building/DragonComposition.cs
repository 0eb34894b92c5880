namespace Marrowvale.Game.Creatures;

/// <summary>The dragon being built: parts and ghosts while its station is open, a living dragon once it closes on a full set.</summary>
public partial class DragonComposition : ColorComposition
{
    public const int RequiredKinds = 6;

    private const float OpeningSpeed = 1.4f;
    private const float ComesAliveAt = 0.28f;
    private const float ComesApartAt = 0.6f;

    /// <summary>Its forward end is the closed station.</summary>
    public OptiTwoStateAnimation m_Animation = null!;

    /// <summary>Holds the finished dragon. It must not be below the composition, or that dragon's parts would count.</summary>
    public SnapperHolder m_Holder = null!;
    public DragonDome m_Dome = null!;
    public StaticHint m_Hint = null!;

    private float m_LastF = 1;
    private bool m_Moving;
    private PhysicsBody[] m_FrozenBodies = [];
    private string m_FreezeKey = "";

    private bool HoldsDragon => m_Holder.GetAnySnappedSnapper() != null;

    private DragonDomeView ClosedView =>
        ContainsNotTemplateParts() ? DragonDomeView.VisualAndPhysics : DragonDomeView.Nothing;

    /// <summary>A floor change makes the animation jump to its end without calling back.</summary>
    public override void OnActivate()
    {
        if (m_Moving)
        {
            this.AtEndOfFrame(() => EndAnimation(m_Animation.GetLastState()));
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        m_Animation.Play(true, fast: true);
        m_Animation.SetAnimationEndMethod(EndAnimation);
        m_Animation.SetAnimationProcessMethod(AnimationProcess);
        CreateCharacterIfPossible();
        m_Dome.SetView(ClosedView, fast: true);
    }

    public override void StartCompositor(Compositor c, Node parent)
    {
        Move(closed: false, OpeningSpeed);
        m_Dome.SetView(DragonDomeView.OnlyPhysics, fast: false);
        if (!HoldsDragon && !ContainsNotTemplateParts())
        {
            RandomizeColors();
        }
        base.StartCompositor(c, parent);
        m_Hint.StopHint();
    }

    public override void StopCompositor()
    {
        SetPhysicsInsideComposition(false);
        base.StopCompositor();
        Move(closed: true, speed: 1);
        var unfinished = ContainsNotTemplateParts() && !ProperNotTemplatePartsCount();
        m_Dome.SetView(unfinished ? DragonDomeView.VisualAndPhysics : DragonDomeView.OnlyPhysics, fast: false);
    }

    public override void Colorify(Node obj) => ColorDragonCharacter.Colorify(obj, m_Colors);

    public override int GetInitialColor(int type) => ColorDragonCharacter.GetInitialColor(type);

    /// <summary>How many kinds of real part it has.</summary>
    public int GetNotTemplatePartsCount(bool includeAdditionals) =>
        GetAllBelow<DragonObjectType>()
            .Where(part => !part.IsTemplatePart() && (includeAdditionals || !part.IsAdditional()))
            .DistinctBy(part => part.m_Type)
            .Count();

    public bool ContainsNotTemplateParts() => GetNotTemplatePartsCount(includeAdditionals: true) > 0;

    public bool ProperNotTemplatePartsCount() => GetNotTemplatePartsCount(includeAdditionals: false) == RequiredKinds;

    public bool IsCompleted() => ProperNotTemplatePartsCount() || HoldsDragon;

    /// <param name="f">From 0, open, to 1, closed.</param>
    public void AnimationProcess(float f)
    {
        var closing = m_Animation.GetLastState();
        if (closing && f > ComesAliveAt && m_LastF <= ComesAliveAt)
        {
            CreateCharacterIfPossible();
        }
        else if (!closing && f <= ComesApartAt && m_LastF > ComesApartAt)
        {
            CreatePartsIfPossible();
        }
        m_LastF = f;
    }

    public void EndAnimation(bool closed)
    {
        m_Moving = false;

        // An animation that turned back half-way has not passed the point at which it converts.
        if (closed)
        {
            CreateCharacterIfPossible();
        }
        else
        {
            CreatePartsIfPossible();
            SetPhysicsInsideComposition(true);
        }
        m_Dome.SetView(closed ? ClosedView : DragonDomeView.Nothing, fast: false);
        Thaw();
        m_Holder.RunChilds<PhysicsBody>(body => body.Refresh());
        RefreshBodies();
        if (!closed)
        {
            m_Compositor.OrNull()?.StartCompositorEnd();
        }
    }

    /// <summary>Switches a dragon's bodies off until the animation ends, should the dragon outlive it.</summary>
    public void Freeze(Snapper dragon, string key)
    {
        Thaw();
        var bodies = new List<PhysicsBody>();
        dragon.RunChildsObjectScope<PhysicsBody>(bodies.Add);
        bodies.ForEach(body => body.EnableBy(false, key));
        m_FrozenBodies = [.. bodies];
        m_FreezeKey = key;
    }

    private void Thaw()
    {
        foreach (var body in m_FrozenBodies.Where(body => body != null))
        {
            body.EnableBy(true, m_FreezeKey);
        }
        m_FrozenBodies = [];
    }

    private void Move(bool closed, float speed)
    {
        m_Moving = true;
        m_Animation.SetSpeed(speed);
        m_Animation.Play(closed, fast: false);
    }
}

/// <summary>Whether the dome's glass is seen, and whether it keeps fingers out.</summary>
public enum DragonDomeView
{
    VisualAndPhysics = 0,
    OnlyPhysics = 1,
    Nothing = 2,
}

/// <summary>The glass dome over an unfinished dragon, which fades in or out in a second.</summary>
public class DragonDome : AdvancedBehaviour_Old
{
    private const float Faintest = 0.01f;

    public Node m_DomePhysics = null!;
    public Node m_DomeGraphics = null!;

    private float m_Direction = -1;
    private float m_Alpha;
    private float m_PrevAlpha = -1;
    private MeshView[]? m_Glass;

    public override void OnFrame()
    {
        m_Alpha = Maths.Clamp01(m_Alpha + m_Direction * Clock.Delta);
        if (m_Alpha == m_PrevAlpha)
        {
            return;
        }

        m_DomeGraphics.SetActive(m_Alpha > Faintest);
        foreach (var pane in m_Glass ??= m_DomeGraphics.GetAllBelow<MeshView>(includeInactive: true))
        {
            pane.OwnMaterial.Colour = Rgba.White.WithAlpha(m_Alpha);
        }
        m_PrevAlpha = m_Alpha;
    }

    /// <param name="view">What to show.</param>
    /// <param name="fast">Makes no difference: the glass always fades.</param>
    public void SetView(DragonDomeView view, bool fast)
    {
        m_Direction = view == DragonDomeView.VisualAndPhysics ? 1 : -1;
        var bodies = m_DomePhysics.GetAllBelow<PhysicsBody>(includeInactive: true);
        Array.ForEach(bodies, body => body.EnableBy(view != DragonDomeView.Nothing, this.HashKey()));
        Array.ForEach(bodies, body => body.Refresh());
    }
}
