/*
 * Announces a problem to whoever subscribes to a static event, so execution carries on after the
 * call despite the method's name. Callers use ThrowBrindleError with ready text or with a table,
 * which Describe first turns into masked text.
 */
using System.Diagnostics;
using Marrowvale.Learning.Sdk;

namespace Brindle.Core;

/// <summary>A problem in the learning layer, announced to the error views rather than thrown.</summary>
public sealed class BrindleError
{
    private BrindleError(string message, string details, StackTrace? trace, bool isError)
    {
        ErrorMessage = message;
        ErrorDetails = details;
        ErrorStackTrace = trace;
        IsError = isError;
    }

    public delegate void BrindleErrorHandler(BrindleError error);

    /// <summary>
    /// Being static, the event holds on to its subscribers until they unsubscribe.
    /// </summary>
    public static event BrindleErrorHandler? BrindleErrorEvent;

    public string ErrorMessage { get; }
    public string ErrorDetails { get; }
    public StackTrace? ErrorStackTrace { get; }

    /// <summary>False for a mere notice.</summary>
    public bool IsError { get; }

    /// <summary>
    /// With no subscriber the ?. skips the call and no BrindleError is even created. An exception
    /// thrown by a handler reaches the caller.
    /// </summary>
    public static void ThrowBrindleError(string message, string details, StackTrace? trace, bool isError = true) =>
        BrindleErrorEvent?.Invoke(new BrindleError(message, details, trace, isError));

    public static void ThrowBrindleError(
        string message,
        IDictionary? detailsTable,
        StackTrace? trace,
        bool isError = true
    ) => ThrowBrindleError(message, Describe(detailsTable), trace, isError);

    private static string Describe(IDictionary? table)
    {
        if (table is null)
        {
            return "Hashtable is null.";
        }

        try
        {
            // Masking is applied to the finished JSON, so nested values are part of the text it
            // works on.
            return SecretMask.Body(UntypedJson.Write(table));
        }
        catch (Exception)
        {
            // Used when the table cannot be written as JSON or masked: each entry becomes "key:
            // value. " with its value masked on its own.
            var keys = table.Keys.Cast<object>();
            return string.Concat(keys.Select(key => $"{key}: {SecretMask.Value($"{key}", $"{table[key]}")}. "));
        }
    }
}
