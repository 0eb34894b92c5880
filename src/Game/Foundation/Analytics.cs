/*
 * Gives the game one place to log named events, with optional text or whole-number parameters.
 * Callers go through Analytics.instance, which starts as a logger that drops everything.
 * AnalyticsBinding is the forwarding alternative: it shortens and checks each name, then hands the
 * event to the callbacks given to its constructor.
 */
using Tumbocraft.Services.Collections;

namespace Tumbocraft.Services.Bindings;

/// <summary>Where the game sends its events. No service is installed, so they go nowhere.</summary>
public static class Analytics
{
    /// <summary>A named value that goes with an event.</summary>
    public interface IParameter;

    public static IAnalytics instance { get; set; } = new AnalyticsNoOp();

    /// <summary>Makes parameters.</summary>
    public static class Parameter
    {
        public static IParameter Create(string name, string value) => new ParameterStr(name, value);

        /// <summary>
        /// An int argument widens to long and lands here.
        /// </summary>
        public static IParameter Create(string name, long value) => new ParameterLong(name, value);
    }

    /// <summary>A text parameter.</summary>
    public sealed record ParameterStr(string parameterName, string parameterValue) : IParameter;

    /// <summary>A whole-number parameter.</summary>
    public sealed record ParameterLong(string parameterName, long parameterValue) : IParameter;

    /// <summary>Drops every event.</summary>
    public sealed class AnalyticsNoOp : IAnalytics
    {
        public void LogEvent(string eventName) { }

        /// <summary>
        /// A call with only a name picks the overload without parameters, so this one runs when
        /// parameters or an array are passed.
        /// </summary>
        public void LogEvent(string eventName, params IParameter[] parameters) { }
    }

    /// <summary>Forwards events to a service's callbacks, and complains while it has none.</summary>
    public sealed class AnalyticsBinding(
        Action<string>? onEvent = null,
        Action<string, IParameter[]>? onEventWithParams = null
    ) : IAnalytics
    {
        private const int LongestName = 40;

        /// <summary>
        /// Separate from Analytics.instance: setting one leaves the other as it was.
        /// </summary>
        public static AnalyticsBinding instance { get; set; } = new();

        /// <summary>
        /// A name of 40 characters passes unchanged; one of 41 is logged as an error and loses its
        /// last. Names that share their first 40 characters therefore arrive as the same event.
        /// </summary>
        public static string ValidateEventName(string eventName)
        {
            if (eventName.Length <= LongestName)
            {
                return eventName;
            }

            Log.Error($"Analytics event name length over {LongestName}, truncating. eventName=[{eventName}].");
            return eventName[..LongestName];
        }

        public void LogEvent(string eventName)
        {
            if (Admit(eventName) is { } name)
            {
                Log.Debug($"Logging analytics event [{name}].");
                onEvent?.Invoke(name);
            }
        }

        public void LogEvent(string eventName, params IParameter[] parameters)
        {
            if (Admit(eventName) is { } name)
            {
                Log.Debug($"Logging analytics event [{name}], with params {parameters.MkStr(", ", "[", "]")}.");
                onEventWithParams?.Invoke(name, parameters);
            }
        }

        /// <summary>
        /// Gives the name to send, or null while onEvent is unset, in which case both LogEvent
        /// methods stop before their callback. The length is checked first, so an overlong name is
        /// reported even then.
        /// </summary>
        private string? Admit(string eventName)
        {
            var name = ValidateEventName(eventName);
            if (onEvent is null)
            {
                Log.Error("AnalyticsManager is not initialized yet. Failed to send event!");
                return null;
            }

            return name;
        }
    }
}

/// <summary>A service that takes the game's named events.</summary>
public interface IAnalytics
{
    void LogEvent(string eventName);

    void LogEvent(string eventName, params Analytics.IParameter[] parameters);
}
