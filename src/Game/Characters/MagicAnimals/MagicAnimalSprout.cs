namespace Marrowvale.Game.Characters;

/// <summary>A place on a magic animal where a wing, a horn, a tail or an ear can grow.</summary>
public class MagicAnimalSprout : AdvancedBehaviour_Old
{
    public SproutType m_Type;
    public ClipPlayer? m_Animation;
    public Node m_SproutTransform = null!;

    /// <summary>Keeps the sprouts of several animals from moving in step.</summary>
    public override void OnActivate()
    {
        if (m_Animation.OrNull()?.DefaultPlayback is { } motion)
        {
            motion.NormalizedTime = Rng.Range(0f, 1f);
        }
    }

    public SproutType GetSproutType() => m_Type;

    public Node? CreateSprout(int index)
    {
        var sprout = MagicAnimalManager.Instance.GetSprout(m_Type, index);
        if (sprout != null)
        {
            sprout.SetParent(m_SproutTransform);
            SceneObjectHelper.Identity(sprout);
        }

        return sprout;
    }

    public void SetColors(Rgba body, Rgba light) =>
        StaticRunChildsObjectScope<MagicAnimalSproutRoot>(m_SproutTransform, sprout => sprout.SetColors(body, light));
}

/// <summary>What grows on a magic animal: wings on its back, horns on its head, a tail, ears.</summary>
public enum SproutType
{
    Back = 0,
    Head = 1,
    Tail = 2,
    Ear = 3,
}

/// <summary>On a sprout: gives it the two colours of the animal that it grows on.</summary>
public class MagicAnimalSproutRoot : AdvancedBehaviour_Old
{
    public MeshView[] m_NormalRenderer = [];
    public MeshView[] m_LightingRenderer = [];

    private Material? m_NormalMaterial;
    private Material? m_LightMaterial;

    public override void OnTearDown() => m_NormalMaterial = m_LightMaterial = null;

    public void SetColors(Rgba body, Rgba light)
    {
        SharedTint.Apply(m_NormalRenderer, ref m_NormalMaterial, body.WithAlpha(1));
        SharedTint.Apply(m_LightingRenderer, ref m_LightMaterial, light.WithAlpha(1));
    }
}

/// <summary>Colours a group of views through one material, which belongs to that group alone.</summary>
internal static class SharedTint
{
    /// <param name="views">Those that have been destroyed are passed over.</param>
    /// <param name="own">The group's material; copied from its first view when there is none yet.</param>
    /// <param name="colour">The tint.</param>
    public static void Apply(IEnumerable<Drawable> views, ref Material? own, Rgba colour)
    {
        foreach (var view in views.Where(view => view != null))
        {
            view.Material = own ??= view.Material?.Copy() ?? new Material();
        }

        own?.Colour = colour;
    }
}

/// <summary>The pictures that tell which animal a brew will make.</summary>
public class MagicAnimalLocalManager : AdvancedBehaviour_Old
{
    public static MagicAnimalLocalManager Instance = null!;

    public Sprite?[] m_Logos = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public Sprite? GetLogo(int index) => m_Logos.Entry(index, null);
}

/// <summary>The sprouts of one type, beside the <see cref="MagicAnimalManager"/>.</summary>
public class MagicAnimalManagerEntity : Component
{
    public SproutType m_Type;
    public Template[] m_Sprouts = [];
}

/// <summary>Pops when a finger first plucks it from where it has grown.</summary>
public class MagicAnimalSproutRelease : InteractableObject
{
    protected bool m_InCreator;

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        if (m_InCreator)
        {
            m_InCreator = false;
            OnRelease();
        }
    }

    public override void PostLoad() =>
        m_InCreator = GetAbove<ExchangeObjectInstanceCreator>(includeInactive: true) != null;

    public virtual void OnRelease() => Node.PlaySound(ForestSounds.Floor2.SproutRelease);

    public virtual void SetInCreator() => m_InCreator = true;
}
