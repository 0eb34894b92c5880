/*
 * Picks the calendar whose span of days holds today and has the templates manager put it on the
 * screen. LoadCalendar does nothing while one is loaded, and DestroyCalendar clears the way for
 * another load; teardown calls it too.
 */
namespace Marrowvale.Game.Features;

/// <summary>Puts the season's calendar on the screen, if today lies in a season.</summary>
public class CalendarLoader : AdvancedBehaviour_Old
{
    public const string DatesResource = "Save/Additionals/AdditionalsByDate";
    private const string TemplateKey = "CalendarResult";
    private const string ContainerName = "Calendar";

    public static CalendarLoader Instance = null!;

    public CalendarData? m_Data;

    private CalendarEntity? m_CalendarEntity;
    private Node? m_Calendar;

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown()
    {
        InstanceStop(ref Instance);
        DestroyCalendar();
        m_Data = null;
    }

    public CalendarData? GetCalendarData() => m_Data;

    /// <summary>
    /// With no calendar loaded the answer is false.
    /// </summary>
    public bool IsOpened() => m_Calendar.OrNull()?.GetAllBelow<Calendar>().LastOrDefault()?.IsDialogOpened() ?? false;

    public void LoadCalendar()
    {
        if (m_Calendar != null)
        {
            return;
        }

        var today = Misc.GetTimeInt();
        var seasons = RecordJson.Read<AdditionalsByDateData>(Catalog.LoadText(DatesResource)!).Calendars;
        // Plain number comparison follows the calendar because the year comes first and the day
        // last. Where seasons overlap, the last one listed wins.
        m_CalendarEntity = seasons.LastOrDefault(season => season.From <= today && today <= season.To);
        if (m_CalendarEntity is null)
        {
            return;
        }

        m_Calendar = GuiTemplatesManager.Instance.Set(TemplateKey, m_CalendarEntity.Template, ContainerName);
        StaticRunChilds<Calendar>(m_Calendar, dialog => dialog.SetDialogOpen(false));
    }

    public void DestroyCalendar()
    {
        if (m_Calendar != null)
        {
            // The manager may be gone before this during teardown; the fields below are cleared
            // either way.
            GuiTemplatesManager.Instance.OrNull()?.UnSet(TemplateKey);
        }

        m_CalendarEntity = null;
        m_Calendar = null;
    }
}
