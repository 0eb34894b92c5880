/*
 * Serves the shared tables through one static Instance, registered in OnCreate and given up in
 * OnTearDown, so lookups belong between the two. Colours, hue shifts and fires are picked by index
 * through Misc.Cyclic, while part templates are searched by type number.
 */
namespace Marrowvale.Game.Props;

/// <summary>The tables that all kits and the colour dragon share: colours, fires, and a ghost for each type of part.</summary>
public class DragonHouseManager : AdvancedBehaviour_Old
{
    public const string FiresFolder = "DragonFires/";

    public static DragonHouseManager Instance = null!;

    public Rgba[] m_MainColor = [];
    public Rgba[] m_RandomizatorColor = [];

    /// <summary>How far each colour index turns a part's own shading, for every table but the house's.</summary>
    public float[] m_Hue = [];
    public Rgba[] m_DragonColor = [];
    public Rgba[] m_DragonColorAlternate = [];
    public Rgba[] m_DragonColorAlternate2 = [];
    public string[] m_FireNames = [];
    public Template[] m_ColorDragonParts = [];
    public Template[] m_ShipParts = [];
    public Template[] m_SnowmanParts = [];

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <summary>
    /// HouseRandomizator has no arm of its own: it falls to the default with Undefined, and both
    /// read m_RandomizatorColor.
    /// </summary>
    public Rgba GetColor(CompositorObjectColorContainerType type, int index) =>
        Misc.Cyclic(
            type switch
            {
                CompositorObjectColorContainerType.HouseColor => m_MainColor,
                CompositorObjectColorContainerType.DragonColor => m_DragonColor,
                CompositorObjectColorContainerType.DragonColorAlternate => m_DragonColorAlternate,
                CompositorObjectColorContainerType.DragonColorAlternate2 => m_DragonColorAlternate2,
                _ => m_RandomizatorColor,
            },
            index
        );

    /// <summary>
    /// The 0 for house colours lies under the 0.01 threshold in
    /// CompositorObjectColorContainer.SetColor, so their shading keeps its hue. The other types
    /// share m_Hue, so changing one entry turns the shading for that index in each of them.
    /// </summary>
    public float GetHouseHueDif(CompositorObjectColorContainerType type, int index) =>
        type == CompositorObjectColorContainerType.HouseColor ? 0 : Misc.Cyclic(m_Hue, index);

    public int GetHouseColorsCount() => m_MainColor.Length;

    public int GetDragonsColorsCount() => m_DragonColor.Length;

    public Template? GetDragonFireSource(int index) =>
        Catalog.Load<Template>(FiresFolder + Misc.Cyclic(m_FireNames, index));

    public Template? GetColorDragonTemplate(int type) => FirstOfType(m_ColorDragonParts, type);

    public Template? GetShipTemplate(int type) => FirstOfType(m_ShipParts, type);

    public Template? GetSnowmanTemplate(int type) => FirstOfType(m_SnowmanParts, type);

    public Template[] GetColorDragonTemplates() => m_ColorDragonParts;

    /// <summary>
    /// The first match in table order wins, and no match gives null. A part without a
    /// CompositorObjectTypeBase compares null with the number, which is false, so it is skipped.
    /// </summary>
    private static Template? FirstOfType(Template[] parts, int type) =>
        Array.Find(parts, part => part.Get<CompositorObjectTypeBase>()?.GetObjectTypeInt() == type);
}
