/*
 * Holds a thing in the tray from Construct to Destruct. Construct switches its bodies off, hangs
 * it under the tray panel and starts a short tween to the tray's scale and rotation. Position is
 * kept out of that tween: the row's layout calls SetPosition, and Update walks the thing there.
 * InstantFinalization skips both, and Destruct gives the bodies and the game look back.
 */
namespace Marrowvale.Game.Characters;

/// <summary>The state of a thing in the tray: small, out of the world's reach, and walking to its slot.</summary>
public class CharacterSelectorPlacementModel : StandardDynamicPlacementModel
{
    private const float PoseSeconds = 0.1f;
    private const float WalkSpeed = 4;
    private const float SlotHeight = 1.5f;

    /// <summary>
    /// Set by SetPosition and cleared by Update on arrival; Update cannot set it again.
    /// </summary>
    protected bool m_Moves;
    /// <summary>
    /// The slot, in the local space of the tray panel.
    /// </summary>
    protected Vec3 m_Position;
    protected bool m_BodiesDisabled;

    private ObjectToGUIBase? Item => m_Parent.Get<ObjectToGUIBase>();
    private Vec3 TrayScale => Item?.GetSelectionScale(drag: false) ?? Vec3.One;
    private Vec3 TrayRotation => Item?.GetSelectionRotation() ?? Vec3.Zero;

    public override void Construct()
    {
        var node = GetTransform();
        EnableBodies(false);
        node.SetParent(DestinationManager.Instance.m_CharacterSelectPanel);

        // Until the row is laid out it stays put, which keeps the order that a save restored.
        m_Position = node.LocalPosition;
        FreshTween()
            .LocalScale(TrayScale, PoseSeconds, fastFlips: true)
            .LocalRotation(TrayRotation, PoseSeconds)
            .FinishMethod(AllTweensFinished)
            .Go();
        // A thing that already has a selection body keeps it and does not gain a second one.
        if (SceneObjectHelper.FindComponentsWithTreeException<PhysicsSelectionBody, ObjectBase>(node).Count == 0)
        {
            Item?.CreateSelectionBody(TrayRotation, SlotHeight);
        }

        this.UnregisterFromGame();
        SetProcessing(true);
        RunChilds<SelificatorBase>(look => look.SetGui());
    }

    public void SetPosition(Vec3 position)
    {
        m_Position = position;
        // Depth changes at once while X and Y are walked, so things passing each other already
        // have their new depths.
        SceneObjectHelper.SetLocalPositionZet(GetTransform(), position.Z);
        m_Moves = true;
    }

    public override void Update()
    {
        // The tray look may have brought other bodies into play.
        if (!m_BodiesDisabled)
        {
            EnableBodies(false);
            m_BodiesDisabled = true;
        }

        var node = GetTransform();
        // At WalkSpeed 4, a slot 2 units away is reached in half a second.
        node.LocalPosition = Vec3.MoveTowards(node.LocalPosition, m_Position, WalkSpeed * Clock.Delta);
        m_Moves &= node.LocalPosition != m_Position;
    }

    public override void InstantFinalization()
    {
        // A tween left running would go on changing the scale and rotation set below.
        StopOwnTween();
        var node = GetTransform();
        node.LocalPosition = m_Position;
        node.LocalAngles = TrayRotation;
        node.LocalScale = TrayScale;
    }

    public override void Destruct()
    {
        EnableBodies(true);
        RunChilds<SelificatorBase>(look => look.SetGame());
        SetProcessing(false);
        base.Destruct();
    }

    private void EnableBodies(bool enable) => GetTransform().EnableBodies(enable, CharacterSelection.BodyKey);
}
