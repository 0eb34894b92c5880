/*
 * Draws an index into m_Colors, tints the sprite with it and saves the index, so that a load
 * brings the same colour back. ApplyState overwrites the index drawn in Init and tints again.
 */
namespace Marrowvale.Game.Islands.SkySailorVillage;

/// <summary>Gives a thing one of a few colours at random, once and for good.</summary>
public class ColorSpriteOnStart : InteractableObject
{
    private const int None = -1;

    public SpriteView m_SpriteToColor = null!;
    public Rgba[] m_Colors = [];

    private int colorIndex = None;

    public override void Init()
    {
        base.Init();
        ChooseOnce();
        ChangeItemColor();
    }

    public override StateMicroSaveData? GetState() => new IntMicroSaveData { ValueI = colorIndex };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is IntMicroSaveData saved)
        {
            colorIndex = saved.ValueI;
            ChooseOnce();
            ChangeItemColor();
        }
    }

    public override void PostLoad()
    {
        base.PostLoad();
        ChooseOnce();
    }

    public void ChangeItemColor() => m_SpriteToColor.Tint = m_Colors[colorIndex];

    private void ChooseOnce()
    {
        // A valid index is kept, so repeated calls change nothing; -1 or a saved index beyond the
        // palette is redrawn. With 3 colours, a draw of 100 gives 1. An empty palette would divide
        // by zero.
        if (colorIndex < 0 || colorIndex >= m_Colors.Length)
        {
            colorIndex = Rng.Range(0, 100_000) % m_Colors.Length;
        }
    }
}
