namespace Marrowvale.Game.Objects;

/// <summary>Grows or shrinks an object while chosen parts, such as what it holds, keep their size.</summary>
public class DynamicScaler : InteractableObject
{
    private const float SmallestUsableScale = 0.5f;

    public Node m_ScaleTransform = null!;
    public List<Node> m_PreserveScaleTransforms = [];
    public float m_DefaultScale = 1;

    /// <summary>The current factor on top of the default scale.</summary>
    public Vec3 m_Scale = Vec3.One;

    public override void Init()
    {
        base.Init();
        BackToDefault();
        RescalePreservedTransforms();
    }

    public override void ResetState()
    {
        if (m_ScaleTransform.Get<TweenLocalScale>() is { } tween)
        {
            tween.Enabled = false;
        }

        BackToDefault();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        RescalePreservedTransforms();
    }

    public void SetScale(float scale, float time)
    {
        m_Scale = new Vec3(scale, scale, 1);
        TweenLocalScale.Begin(m_ScaleTransform, time, m_Scale * m_DefaultScale).m_UpdateDelegate =
            RescalePreservedTransforms;
    }

    public void AddPreservedScale(Node t) => m_PreserveScaleTransforms.Add(t);

    /// <summary>Gives each preserved part the scaler's own world scale in x and y, mirrored as it was.</summary>
    public void RescalePreservedTransforms()
    {
        foreach (var part in m_PreserveScaleTransforms.Where(part => part != null))
        {
            var inherited = part.Parent == null ? Vec3.One : part.Parent.WorldScale;
            var size = Vectors.AbsVector(
                Vectors.DivVector(Node.WorldScale, inherited.Length < SmallestUsableScale ? Vec3.One : inherited)
            );
            var local = part.LocalScale;
            part.LocalScale = new Vec3(local.X < 0 ? -size.X : size.X, local.Y < 0 ? -size.Y : size.Y, local.Z);
        }
    }

    public Vec3 GetScale() => m_Scale;

    public Node GetScaleTransform() => m_ScaleTransform;

    public float GetDefaultScale() => m_DefaultScale;

    private void BackToDefault()
    {
        m_Scale = Vec3.One;
        m_ScaleTransform.LocalScale = Vec3.One * m_DefaultScale;
    }
}
