namespace Brindle.Core.Entities;

/// <summary>The headers of the last answer that could carry credentials.</summary>
public sealed class HeadersResponse
{
    public string? HeaderDateVal;
    public string? HeaderContentVal;
    public string? HeaderContentLenVal;
    public string? HeaderConnectionVal;
    public string? HeaderAccessVal;
    public string? HeaderAuthVal;
    public string? HeaderPassVal;
    public string? HeaderRefreshVal;
}
