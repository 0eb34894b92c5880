namespace Marrowvale.Game.Islands.WitchHouse;

/// <summary>A spell that changes what a character is made of, by lending it copies of its materials.</summary>
public class MaterializerBase : Identified
{
    protected CharacterMaterializer m_Parent = null!;

    /// <summary>From each of the character's own materials to its copy.</summary>
    protected readonly Dictionary<Material, Material> m_Materials = [];

    // Stands for the material of all the parts that are drawn without one.
    private readonly Material _plain = new();

    public virtual void SetParent(CharacterMaterializer parent) => m_Parent = parent;

    public virtual void StartEffect()
    {
        SetEyes(CharacterEyesState.All);
        m_Parent.RunChildsObjectScope<Drawable>(Convert);
        SetEyes(CharacterEyesState.Auto);
    }

    /// <returns>Null to leave what is drawn in that material as it is.</returns>
    public virtual Material? CreateMaterial(Material material) => material.Copy();

    public virtual void Destroy()
    {
        Log.Debug("destroy " + m_Parent.Name);
        SetEyes(CharacterEyesState.All);
        m_Parent.RunChildsObjectScope<Drawable>(Restore);
        m_Materials.Clear();
        SetEyes(CharacterEyesState.Auto);
    }

    public virtual void StopEffect() { }

    /// <returns>False once the spell is over.</returns>
    public virtual bool Update() => true;

    /// <summary>The spell was dropped before it started.</summary>
    public virtual void Discard() { }

    protected void SetEyes(CharacterEyesState state) =>
        m_Parent.Run<CharacterEyes>(eyes => eyes.SetAnimationState(state));

    private void Convert(Drawable view)
    {
        if (view.Node.Has<Putos>() || view.Node.Has<ParticleEmitter>())
        {
            return;
        }

        var own = view.Material ?? _plain;
        if ((m_Materials.GetValueOrDefault(own) ?? CreateMaterial(own)) is { } copy)
        {
            view.Material = m_Materials[own] = copy;
        }
    }

    private void Restore(Drawable view)
    {
        if (m_Materials.FirstOrDefault(pair => pair.Value == view.Material).Key is { } own)
        {
            view.Material = own == _plain ? null : own;
        }
    }
}
