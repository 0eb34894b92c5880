namespace Marrowvale.Game.WorldMap;

/// <summary>The ship at an island's shore: its sails, its anchor, and the orders to come and go.</summary>
public class ShipMoving : InteractableObject
{
    /// <summary>Forward is sails set.</summary>
    public OptiTwoStateAnimation? m_Sails;

    /// <summary>Forward is anchor down.</summary>
    public OptiTwoStateAnimation? m_Anchor;

    /// <summary>The bodies that can be touched while the sails are furled, and while they are set.</summary>
    public Node? m_SailsOff;
    public Node? m_SailsOn;
    public SoundType m_AnchorDownAudio;
    public SoundType m_AnchorUpAudio;
    public Drawable[] m_SailsRenderers = [];

    private bool m_InThisWorld;
    private Vec3 m_InitialPosition;
    private bool m_SailsOnStatus;
    private AudioElement? m_AnchorAudio;

    private ShipDynamicBehaviourModel Helm => Get<ShipDynamicBehaviourModel>()!;

    public override void Init()
    {
        base.Init();
        m_InitialPosition = Node.LocalPosition;
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        SailIn(mouseRelease: true);
    }

    public override void PostLoad()
    {
        Node.LocalPosition = m_InitialPosition;
        SetSails(!m_InThisWorld, silent: true);
        OnAnchor(m_InThisWorld, silent: true);
        SailIn(mouseRelease: false);
    }

    public void SetSails(bool on, bool silent)
    {
        m_Sails?.Play(on, silent);
        if (!silent && on != m_SailsOnStatus)
        {
            Node.PlaySound(on ? CastleSounds.Floor1.SailDown : CastleSounds.Floor1.SailUp);
        }
        EnableBodies(m_SailsOff, !on, "SailOut");
        EnableBodies(m_SailsOn, on, "SailOn");
        m_SailsOnStatus = on;
    }

    public void OnSails()
    {
        if (m_Sails != null)
        {
            SetSails(!m_Sails.GetLastState(), silent: false);
        }
    }

    public void OnAnchor(bool on, bool silent)
    {
        if (m_Anchor == null)
        {
            return;
        }
        if (!silent && on != m_Anchor.GetLastState())
        {
            m_AnchorAudio?.Stop();
            m_AnchorAudio = Node.PlaySound(on ? m_AnchorDownAudio : m_AnchorUpAudio);
        }
        m_Anchor.Play(on, fast: false);
    }

    public void OnAnchor() => OnAnchor(m_Anchor?.GetLastState() == false, silent: false);

    /// <summary>Anchor up and sails set, or the other way round.</summary>
    public void Sailing(bool t)
    {
        OnAnchor(!t, silent: false);
        SetSails(t, silent: false);
    }

    public void ForceSailsAnimAndRenderersFinish(bool on)
    {
        SetSails(m_SailsOnStatus, silent: true);
        Array.ForEach(m_SailsRenderers, sail => sail.Enabled = on);
    }

    public void SailIn(bool mouseRelease)
    {
        m_InThisWorld = true;
        Helm.Order(
            ShipDynamicBehaviourModel.SailIn,
            new ShipSailInPlacementModelParams { FromMouseRelease = mouseRelease }
        );
    }

    public void SailOut()
    {
        InputProcess.Instance.EnableInputs(false);
        m_InThisWorld = false;
        Helm.Order(ShipDynamicBehaviourModel.SailOut);
    }

    /// <summary>The arrival from out of sight.</summary>
    public void InitialSaleIn()
    {
        Node.LocalPosition = Helm.OutPosition;
        SailIn(mouseRelease: false);
    }

    public void OnSignPost()
    {
        if (m_InThisWorld)
        {
            SailOut();
        }
        else
        {
            SailIn(mouseRelease: false);
        }
    }

    public void SelectIsland() => EngineLog.Info("Select island", this);

    private void EnableBodies(Node? root, bool enabled, string key)
    {
        if (root != null)
        {
            root.EnableBodies(enabled, key + this.HashKey());
        }
    }
}

/// <summary>A touch drops or weighs the anchor.</summary>
public class ShipAnchor : InteractableObject
{
    public ShipMoving m_Ship = null!;

    public override void ActionDown(Vec3 mousePosition, int index) => m_Ship.OnAnchor();
}

/// <summary>Saves hold the deck of a ship that faces right, so one that faces left mirrors its cargo to save and load.</summary>
public class ShipDirection : InteractableObject
{
    private static readonly Vec3 Mirror = new(-1, 1, 1);

    /// <summary>Negative if the ship faces left.</summary>
    public int m_Direction = 1;

    private DynamicPosition[] m_Mirrored = [];

    public float GetDirection() => m_Direction;

    public override void PreSave()
    {
        if (m_Direction >= 0)
        {
            return;
        }

        // What still falls would otherwise land in the middle of the save, and be mirrored only once.
        foreach (var thing in GetAllBelow<DynamicObject>())
        {
            thing.Run<BehaviourModelBase>(behaviour => behaviour.InstantFinalization());
        }

        m_Mirrored = Array.FindAll(GetAllBelow<DynamicPosition>(), place => place.GetHub() != null);
        Array.ForEach(m_Mirrored, MirrorSaved);
    }

    public override void PostSave()
    {
        Array.ForEach(m_Mirrored, MirrorSaved);
        m_Mirrored = [];
    }

    // Through the resting model, whose remembered spot would otherwise put the thing straight back.
    public override void PostLoad()
    {
        foreach (var behaviour in m_Direction < 0 ? GetAllBelow<BehaviourModelBase>() : [])
        {
            if (behaviour.GetCurModel() is StandardIdlePlacementModel resting)
            {
                resting.MoveToLocalPosition();
                behaviour.Node.LocalPosition *= Mirror;
                resting.RegisterToOrdering();
                TurnRound(behaviour);
            }
        }
    }

    private static void MirrorSaved(DynamicPosition place)
    {
        if (place.IsDoomed)
        {
            return;
        }

        place.PreSave();
        place.Node.LocalPosition *= Mirror;
        place.SetGamePosition(place.Node.Position);
        TurnRound(place);
    }

    private static void TurnRound(InteractableObject part) =>
        part.Run<FlipObjectDragger>(dragger => dragger.SetFlip(!dragger.GetFlip()));
}

/// <summary>A touch sets or furls the sails.</summary>
public class ShipSails : InteractableObject
{
    public ShipMoving m_Ship = null!;

    public override void ActionDown(Vec3 mousePosition, int index) => m_Ship.OnSails();
}

/// <summary>The signpost on the shore, which sends the ship on its way.</summary>
public class ShipSignPostButton : PushUpInsideDoubleImageButton
{
    public ShipMoving m_Ship = null!;

    public override void TouchEnters(Vec3 mousePosition)
    {
        base.TouchEnters(mousePosition);
        Node.PlaySound(PickSounds.Plastic);
    }

    public override void Do() => m_Ship.OnSignPost();
}
