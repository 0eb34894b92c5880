namespace Marrowvale.Game.Features;

/// <summary>The papers, ribbons and faces from which the calendar's boxes are made.</summary>
public class CalendarData : DataObject
{
    public Sprite[] m_BoxPatern = [];
    public Sprite[] m_CoverPaterns = [];
    public Rgba[] m_MainColor = [];
    public Rgba[] m_SecColor = [];
    public Rgba[] m_RuColor = [];
    public Sprite[] m_Expression = [];
}
