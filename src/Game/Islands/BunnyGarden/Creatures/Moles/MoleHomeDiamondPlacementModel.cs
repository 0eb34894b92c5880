/*
 * Shows a new diamond for 8 seconds, then hides it and goes back to digging. The base class counts
 * m_Time down and calls IdleEnd once it is below zero: the first call starts the hiding, the
 * second destroys what is still held and switches to HomeDisplace. A diamond that leaves the node
 * early brings the hiding forward.
 */
namespace Marrowvale.Game.Islands.BunnyGarden;

/// <summary>A mole comes up and proudly shows a diamond, which the child has a few seconds to take.</summary>
public class MoleHomeDiamondPlacementModel : AutomaticsTrackIdlePlacementModel
{
    private const float ScaleDelay = 0.3f;
    private const float GrowSeconds = 0.3f;
    private const float ShrinkSeconds = 0.25f;
    private const float SecondsToBeam = 2;
    private const float AllButOver = 0.1f;

    private Node m_Parentizer = null!;
    private Node? m_Object;
    private bool m_Hide;

    /// <summary>
    /// A changed parent is the sign that the diamond was taken.
    /// </summary>
    private bool HoldsDiamond => m_Object != null && m_Object.Parent == m_Parentizer;

    public override void Construct()
    {
        base.Construct();
        m_Object = ObjectInstanceCreator.StaticCreateObject(
            ((MoleBehaviourModel)m_Parent).GetTemplate(),
            Vec3.Zero,
            Quat.Identity,
            1
        );
        m_Parentizer = m_Parent.FindInObjectScope(MoleBehaviourModel.DiamondPoint)!;
        m_Object.SetParent(m_Parentizer);
        SceneObjectHelper.Identity(m_Object);
        m_Object.Get<Diamond>()?.CreateRandomDiamond();
        // The node is scaled, not the diamond, so the diamond keeps its own scale of one when it
        // is taken.
        m_Parentizer.LocalScale = Vec3.Zero;
        ScaleDiamond(1, GrowSeconds);

        this.Animate("ShowDiamond");
        var pride = Rng.Value > 0.5f ? ExpressionType.Smile : ExpressionType.Laugh;
        Run<CharacterEmotions>(face => face.PlayExpressionDelayed(pride, SecondsToBeam));
    }

    public override void FixedUpdate()
    {
        base.FixedUpdate();
        // The base call may just have switched state, hence the check of m_Destructed. With 0.1
        // seconds or less left, the countdown simply runs out.
        if (!m_Destructed && m_Object != null && !HoldsDiamond && m_Time > AllButOver)
        {
            m_Object = null;
            Hide();
        }
    }

    public override void InstantFinalization()
    {
        DestroyHeldDiamond(immediate: true);
        m_Parent.CreatePlacementModel(AnimalStates.HomeIdle);
    }

    public override float GetIdleTime() => 8;

    public override void IdleEnd()
    {
        if (m_Hide)
        {
            DestroyHeldDiamond(immediate: false);
            m_Parent.CreatePlacementModel(MoleBehaviourModel.HomeDisplace);
            return;
        }
        Hide();
        ScaleDiamond(0, ShrinkSeconds);
    }

    private void Hide()
    {
        m_Hide = true;
        // The value returned by Animate becomes the new countdown to the second IdleEnd.
        m_Time = this.Animate("HideDiamond");
        this.SetReachable(false);
    }

    private void ScaleDiamond(float scale, float seconds) =>
        TweenAdaptive
            .Begin(m_Parentizer)
            .Stop()
            .Delay(ScaleDelay)
            .LocalScale(Vec3.One * scale, seconds)
            .FinishMethod(RefreshOwnBodies)
            .Go();

    private void DestroyHeldDiamond(bool immediate)
    {
        // A diamond that hangs elsewhere by now is left alone.
        if (HoldsDiamond)
        {
            SceneObjectHelper.SafeDestroyObject(m_Object, immediate);
            m_Object = null;
        }
    }
}
