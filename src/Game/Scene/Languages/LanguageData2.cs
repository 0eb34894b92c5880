namespace Marrowvale.Game.Scene;

/// <summary>A table of texts, with a row for each key.</summary>
public class LanguageData2
{
    public List<LanguageDataEntity2> Languages = [];
}

/// <summary>One key in every language; an empty text means that there is none.</summary>
public class LanguageDataEntity2
{
    public string Key = "";
    public string English = "";
    public string Arabic = "";
    public string French = "";
    public string German = "";
    public string Italian = "";
    public string Portuguese = "";
    public string Russian = "";
    public string Spanish = "";
    public string Lithuanian = "";

    public (string Language, string Text)[] Columns() =>
        [
            (nameof(English), English),
            (nameof(Arabic), Arabic),
            (nameof(French), French),
            (nameof(German), German),
            (nameof(Italian), Italian),
            (nameof(Portuguese), Portuguese),
            (nameof(Russian), Russian),
            (nameof(Spanish), Spanish),
            (nameof(Lithuanian), Lithuanian),
        ];
}
