/*
 * Gives one light colour for each kind of diamond, read from palettes that are set from outside.
 * Others reach it through Instance, which OnCreate sets and OnTearDown clears, so it is null
 * before and after.
 */
namespace Marrowvale.Game.Islands.Mountain.Mines;

/// <summary>The palettes of the six kinds of diamond, from which lamps and locks take their light.</summary>
public class MultiDiamondMeshExporter : AdvancedBehaviour_Old
{
    /// <summary>
    /// GetColor reads this entry, so a palette needs at least two colours; an empty one throws when
    /// asked.
    /// </summary>
    private const int LightEntry = 1;

    public static MultiDiamondMeshExporter? Instance;

    public Rgba[] m_ColorsPurple = [];
    public Rgba[] m_ColorsGreen = [];
    public Rgba[] m_ColorsYellow = [];
    public Rgba[] m_ColorsRed = [];
    public Rgba[] m_ColorsBlue = [];
    public Rgba[] m_ColorsTurq = [];

    public override void OnCreate() => Instance = this;

    public override void OnTearDown() => Instance = null;

    public Rgba GetColor(Diamond.DiamondColors c) =>
        c switch
        {
            Diamond.DiamondColors.Purple => m_ColorsPurple[LightEntry],
            Diamond.DiamondColors.Green => m_ColorsGreen[LightEntry],
            Diamond.DiamondColors.Yellow => m_ColorsYellow[LightEntry],
            Diamond.DiamondColors.Red => m_ColorsRed[LightEntry],
            Diamond.DiamondColors.Blue => m_ColorsBlue[LightEntry],
            Diamond.DiamondColors.Turq => m_ColorsTurq[LightEntry],
            _ => Rgba.White,
        };
}
