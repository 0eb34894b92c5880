/*
 * Keeps an ice cream's look as two list indices, which are all that is saved, and turns them into
 * sprites and a food colour. The random setters and ApplyState store an index first and then
 * redraw from it. The topping stays a separate step, since ShowTopping animates it in while a
 * restored ice cream shows it at once.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The saved flavour and cone of an ice cream.</summary>
public class IceCreamMicroSaveData : StateMicroSaveData
{
    public int TopNr;
    public int BotNr;
}

/// <summary>An ice cream: one of several toppings on one of several cones.</summary>
public class IceCreamShape : InteractableObject
{
    public List<Sprite> m_ToppingsSprites = [];
    public List<Rgba> m_ColorsByTopping = [];
    public List<Sprite> m_BottomsSprite = [];
    public FoodParameters m_FoodParametersScript = null!;
    public SpriteView m_BottomRenderer = null!;
    public SpriteView m_TopRenderer = null!;

    /// <summary>Forward shows the topping.</summary>
    public OptiTwoStateAnimation m_TopAnimation = null!;
    public int m_TopNr;
    public int m_BotNr;

    public override StateMicroSaveData? GetState() => new IceCreamMicroSaveData { TopNr = m_TopNr, BotNr = m_BotNr };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is not IceCreamMicroSaveData saved)
        {
            return;
        }
        // A saved index beyond the present lists falls back to the nearest end: with five
        // toppings, 7 becomes 4.
        m_TopNr = Maths.Clamp(saved.TopNr, 0, m_ToppingsSprites.Count - 1);
        m_BotNr = Maths.Clamp(saved.BotNr, 0, m_BottomsSprite.Count - 1);
        ChangeTopping(m_TopNr);
        ChangeBottom(m_BotNr);
        m_TopAnimation.Play(true, fast: true);
    }

    public void ShowTopping() => m_TopAnimation.Play(true, fast: false);

    public void SetRandomTopping() => ChangeTopping(m_TopNr = Rng.Range(0, m_ToppingsSprites.Count));

    /// <summary>
    /// The field must be assigned before the call, because ChangeBottom reads m_BotNr and not its
    /// argument.
    /// </summary>
    public void SetRandomBottom() => ChangeBottom(m_BotNr = Rng.Range(0, m_BottomsSprite.Count));

    public void ChangeTopping(int index)
    {
        m_TopRenderer.Sprite = m_ToppingsSprites[index];
        // The colour shares the topping's index, so both lists must have the same order and
        // m_ColorsByTopping must be at least as long.
        m_FoodParametersScript.m_Color = m_ColorsByTopping[index];
    }

    /// <summary>Shows the stored cone, whatever the index.</summary>
    public void ChangeBottom(int index) => m_BottomRenderer.Sprite = m_BottomsSprite[m_BotNr];
}
