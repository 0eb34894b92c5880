using System.Globalization;

namespace Marrowvale.Learning.Sdk;

/// <summary>Converts between dates and the forms in which the legacy service writes them.</summary>
public static class DateExtension
{
    private const string DatePattern = "MM/dd/yyyy HH:mm:ss";

    private static DateTime Epoch => new(1970, 1, 1);

    public static double ToUnixTimestamp(this DateTime dateTime) => (dateTime - Epoch).TotalSeconds;

    public static DateTime ConvertUnixtimeToDatetime(double unixtime) =>
        Epoch.AddMilliseconds(Math.Round(unixtime * TimeSpan.MillisecondsPerSecond, MidpointRounding.AwayFromZero));

    public static DateTime ConvertStringTodateTime(string stringDate)
    {
        try
        {
            return DateTime.ParseExact(stringDate.Replace('-', '/'), DatePattern, CultureInfo.InvariantCulture);
        }
        catch (FormatException failure)
        {
            EngineLog.Info(failure.Message);
            throw;
        }
    }
}
