/*
 * Describes one subject as plain fields; SubSubjectList is null, not empty, until it is set.
 */
namespace Brindle.Core.Entities.Product;

/// <summary>A subject to choose from.</summary>
public sealed class SubjectObject
{
    public int Id;
    public string? SubjectName;
    public string? SubjectImageUrl;
    public string? Language;
    public string? Identifier;
    public string[]? SubSubjectList;
}
