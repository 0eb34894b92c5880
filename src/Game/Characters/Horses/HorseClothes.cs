namespace Marrowvale.Game.Characters;

/// <summary>A set of horse clothes: a bundle on the ground, whose three parts wrap onto head, neck and body.</summary>
public class HorseClothes : Snapper
{
    public const string Tag = "HorseClothes";

    private const float WrapSeconds = 0.3f;

    /// <summary>The bodies below it work only while the set is unpacked.</summary>
    public Node m_UnpackedColliedersTransform = null!;

    private Node m_Head = null!;
    private Node m_Neck = null!;
    private Node m_Body = null!;
    private Vec3 m_InitHeadPosition;
    private Vec3 m_InitNeckPosition;
    private Vec3 m_InitBodyPosition;

    public new DataHorseClothes Parameters => GetConvertedParameters<DataHorseClothes>()!;

    public override void Init()
    {
        base.Init();
        (m_Head, m_Neck, m_Body) = (Node["Head"], Node["Neck"], Node["Body"]);
        m_InitHeadPosition = m_Head.LocalPosition;
        m_InitNeckPosition = m_Neck.LocalPosition;
        m_InitBodyPosition = m_Body.LocalPosition;
        EnablePackedObject(true);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        EnablePackedObject(false);
        base.ActionDown(mousePosition, index);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        EnablePackedObject(true);
        base.ActionUp(mousePosition);
    }

    public override void ResetState()
    {
        base.ResetState();
        var parent = Node.Parent;
        Node.SetParent(null);
        ResetClothesWear();
        Node.SetParent(parent);
        EnablePackedObject(true);
    }

    public override void PostLoad()
    {
        if (GetSnapperHolder() is { } holder)
        {
            ApplyClothes(holder, silent: true);
        }
    }

    public override void OnSnapped(SnapperHolder snapperHolder, Node parent, bool effect)
    {
        base.OnSnapped(snapperHolder, parent, effect);
        snapperHolder
            .GetParentObject()
            ?.Get<Horse>()
            ?.Run<CharacterEmotions>(face => face.PlayExpression(ExpressionType.Wow));
    }

    public override void OnSnappedSilent(SnapperHolder snapperHolder)
    {
        base.OnSnappedSilent(snapperHolder);
        ApplyClothes(snapperHolder, silent: false);

        // In a basket it stays a bundle, since nothing there wears its headgear.
        EnablePackedObject(m_Head.Parent == Node);
    }

    public override void OnReleased(SnapperHolder sh)
    {
        base.OnReleased(sh);
        ResetClothesWear();
    }

    public void EnablePackedObject(bool e)
    {
        m_Head.SetActive(!e);
        m_Neck.SetActive(!e);
        foreach (var body in m_UnpackedColliedersTransform.GetAllBelow<PhysicsBody>(includeInactive: true))
        {
            body.EnableBy(!e, this.HashKey());
        }
    }

    public void ApplyClothes(SnapperHolder sh, bool silent)
    {
        var horse = sh.GetParentObject()!.Node;

        // A holder that takes anything has no bones to wrap onto.
        if (horse.Find(HorseScelet.HeadPath) is not { } head)
        {
            return;
        }

        var fit = Parameters.GetParameter(RegistratorNamesAndIds.TruncateId(horse.Name));
        Wrap(m_Head, head.Find("H") ?? head, fit.m_HeadTransform);
        Wrap(m_Body, horse[HorseScelet.BodyPath], fit.m_BodyTransform);
        Wrap(m_Neck, horse[HorseScelet.NeckPath], fit.m_NeckTransform);

        void Wrap(Node part, Node bone, TransformStruct pose)
        {
            part.SetParent(bone);
            ApplyTransform(part, pose.m_Position, pose.m_Rotation, pose.m_Scale, WrapSeconds, snap: true, silent);
        }
    }

    /// <summary>Moves a part to a local pose. It keeps its depth on the way, so that it passes in front.</summary>
    public void ApplyTransform(Node part, Vec3 p, Vec3 r, Vec3 s, float t, bool snap, bool silent)
    {
        var tween = TweenAdaptive.Begin(part).Stop();
        if (silent)
        {
            part.LocalPosition = p;
            part.LocalAngles = r;
            part.LocalScale = s;
            return;
        }

        if (!snap)
        {
            part.Position = part.Position.WithZ(p.Z);
        }

        tween
            .LocalPosition(p.WithZ(part.LocalPosition.Z), t)
            .LocalRotation(r, t)
            .LocalScale(s, t)
            .FinishMethod(() => part.LocalPosition = p)
            .Go();
    }

    public void ResetClothesWear()
    {
        Node.LocalScale = Node.LocalScale.WithX(MathF.Abs(Node.LocalScale.X));
        Unwrap(m_Head, m_InitHeadPosition);
        Unwrap(m_Neck, m_InitNeckPosition);
        Unwrap(m_Body, m_InitBodyPosition);

        void Unwrap(Node part, Vec3 home)
        {
            part.SetParent(Node);
            ApplyTransform(part, home, Vec3.Zero, Vec3.One, WrapSeconds, snap: false, silent: false);
        }
    }

    /// <summary>Authoring: keeps the parts' present poses as the fit for the horse that wears them.</summary>
    public void Save()
    {
        if (GetSnapperHolder()?.GetParentObject() is { } horse)
        {
            Parameters.Save(RegistratorNamesAndIds.TruncateId(horse.Name), m_Head, m_Neck, m_Body);
        }
    }
}

/// <summary>Where the three parts of a set of clothes sit on the bones of one kind of horse.</summary>
public class HorseClothesParameters
{
    public string m_HorseName = "";
    public TransformStruct m_HeadTransform = new();
    public TransformStruct m_NeckTransform = new();
    public TransformStruct m_BodyTransform = new();
}

/// <summary>How a set of horse clothes fits each horse.</summary>
public class DataHorseClothes : DataSnapper
{
    public List<HorseClothesParameters> m_ClothesData = [];

    public HorseClothesParameters GetParameter(string name) =>
        m_ClothesData.Find(fit => fit.m_HorseName == name) ?? new HorseClothesParameters();

    public void SetParameter(HorseClothesParameters prm)
    {
        var index = m_ClothesData.FindIndex(fit => fit.m_HorseName == prm.m_HorseName);
        if (index < 0)
        {
            m_ClothesData.Add(prm);
            Log.Info("add " + prm.m_HorseName);
        }
        else
        {
            m_ClothesData[index] = prm;
            Log.Info("set " + prm.m_HorseName);
        }
    }

    /// <summary>Keeps the parts' present poses as the fit for a horse.</summary>
    public void Save(string name, Node head, Node neck, Node body) =>
        SetParameter(
            new()
            {
                m_HorseName = name,
                m_HeadTransform = new(head),
                m_NeckTransform = new(neck),
                m_BodyTransform = new(body),
            }
        );
}

/// <summary>The holder on a horse that takes its clothes.</summary>
public class HorseClothesSH : SnapperHolder;
