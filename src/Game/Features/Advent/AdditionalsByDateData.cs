namespace Marrowvale.Game.Features;

/// <summary>What the game offers in which season. Dates are numbers of the form yyyymmdd, and both ends count.</summary>
public class AdditionalsByDateData
{
    public CalendarEntity[] Calendars = [];
    public AdditionalsByDateDataEntity[] Objects = [];
}

/// <summary>The days on which one calendar is shown.</summary>
public class CalendarEntity
{
    public int From;
    public int To;
    public string Template = "";
}

/// <summary>The days of an additional save; read with the rest, but not acted on.</summary>
public class AdditionalsByDateDataEntity
{
    public int From;
    public int To;
    public string Save = "";
    public string Project = "";
}
