namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>Moves the griffin's body and, in step with it, its wings.</summary>
public class GriffinAnimator : WingedAnimator
{
    private static readonly Dictionary<string, WingedPose> GriffinPoses = new()
    {
        ["Fly"] = new("Fly", "GriffinFly", TakeOffSeconds),
        ["Idle"] = new("Idle", "GriffinIdle"),
        ["IdleStatic"] = new("IdleStatic", "GriffinIdle"),
        ["Dancing"] = new("Dancing", "GriffinIdle"),
        ["Lay"] = new("Lay2", "GriffinLay"),
        ["Lay2"] = new("Lay2", "GriffinLay"),
        ["CompactIdle"] = new("Idle", "GriffinCompactIdle"),
    };

    protected override IReadOnlyDictionary<string, WingedPose> Poses => GriffinPoses;
}

/// <summary>Turns a creature round together with the lines and the tilt that are not mirrored with its model.</summary>
public class GriffinDragger : FlipObjectDragger
{
    public LineOnVerlet[] m_Lines = [];
    public DragonRotator m_Rotator = null!;

    /// <summary>The point that is centred in the tray.</summary>
    public Node m_Center = null!;

    public override void SetFlip(bool flip)
    {
        if (flip == m_Flip)
        {
            return;
        }
        base.SetFlip(flip);
        Array.ForEach(m_Lines, line => line.SetFlip(flip));
        m_Rotator.SetFlip(flip);
    }

    public override void PostLoad()
    {
        base.PostLoad();

        // Only the mirrored node tells the facing: a root's scale is positive whichever way its model looks.
        SetFlip(m_Model!.LocalScale.X > 0 == m_Invert);
    }

    public override Vec3 GetSelectionPositionDecenter() =>
        base.GetSelectionPositionDecenter().WithX(Node.Position.X - m_Center.Position.X);
}

/// <summary>The griffin's face, whose eyes join in its expressions.</summary>
public class GriffinEmotions : CharacterEmotions
{
    public override float Play(ExpressionType type, bool loop = false, bool silent = false, float time = 1)
    {
        Run<CharacterEyes>(eyes => eyes.SetAnimationState(EyesFor(type)));
        return base.Play(type, loop, silent, time);
    }

    private static CharacterEyesState EyesFor(ExpressionType type) =>
        type switch
        {
            ExpressionType.Smile => CharacterEyesState.Specific1,
            ExpressionType.Mad or ExpressionType.Warcry => CharacterEyesState.Specific2,
            ExpressionType.Pleasure => CharacterEyesState.Closed,
            _ => CharacterEyesState.Auto,
        };
}

/// <summary>Stills the griffin's wings and crest too while it is in the tray.</summary>
public class GriffinSelectificator : AnimatorBasedSelectificator
{
    public ClipPlayer m_AltAnimation = null!;
    public ClipPlayer m_Hairs = null!;

    public override void ResetState()
    {
        base.ResetState();
        On(true);
    }

    public override void SetGui()
    {
        base.SetGui();
        On(false);
    }

    public override void SetGame()
    {
        base.SetGame();
        On(true);
    }

    public void On(bool a) => m_AltAnimation.Enabled = m_Hairs.Enabled = a;
}
