/*
 * Gives each stone its own copies of two materials, one for the cutting shapes and one for the
 * speckles. Both copies carry the same stencil number, which ties the speckles to their own
 * stone's shapes. SetValues keeps the random texture offset in m_Value, which is saved, so a
 * loaded stone looks as it did.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A stone's speckles, shifted at random so that no two look alike, and cut to what is left of it.</summary>
public class SculptTexture : InteractableObject
{
    private const int FirstStencil = 1000;
    private const int Stencils = 1000;
    private const int Mask = 0;
    private const int Surface = 1;

    private static int m_MaterialRef;

    /// <summary>The shapes that the speckles are cut to.</summary>
    public Node[] m_Layer1 = [];

    /// <summary>The speckles.</summary>
    public Node[] m_Layer2 = [];
    private readonly Material?[] m_Materials = new Material?[2];
    private Vec2 m_Value;

    public override void Init()
    {
        base.Init();
        GiveOwnMaterial(m_Layer1, Mask);
        GiveOwnMaterial(m_Layer2, Surface);
        // With no speckles the material is null, and m_Layer2[0] is then not read.
        m_Materials[Surface]?.TextureScale *= m_Layer2[0].WorldScale.XY;
        SetValues(Rng.Range(0f, 1f), Rng.Range(0f, 1f));
        // Moves on only after both layers have their number. Numbers run from 1000 to 1999 and
        // then repeat.
        m_MaterialRef = (m_MaterialRef + 1) % Stencils;
    }

    public override void OnTearDown()
    {
        base.OnTearDown();
        Array.Clear(m_Materials);
    }

    public override StateMicroSaveData? GetState() => new Vector3MicroSaveData { ValueV = m_Value };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is Vector3MicroSaveData saved)
        {
            SetValues(saved.ValueV.X, saved.ValueV.Y);
        }
    }

    public void SetValues(float x, float y)
    {
        m_Value = new(x, y);
        m_Materials[Surface]?.TextureOffset = m_Value;
    }

    private void GiveOwnMaterial(Node[] layer, int index)
    {
        foreach (var view in layer.SelectMany(node => node.GetAllBelow<Drawable>(includeInactive: true)))
        {
            // The first drawable's material is copied, and the rest of the layer shares that copy.
            view.Material = m_Materials[index] ??= view.Material!.Copy()
                .Set(MaterialKeys.Stencil, m_MaterialRef + FirstStencil);
        }
    }
}
