namespace Marrowvale.Game.Scene;

/// <summary>The languages that a table can hold, under their English names.</summary>
public enum SpokenLanguage
{
    Arabic = 1,
    English = 10,
    Russian = 30,
    Unknown = 42,
    Chinese,
    Czech,
    Danish,
    Dutch,
    Finnish,
    French,
    German,
    Greek,
    Italian,
    Japanese,
    Korean,
    Lithuanian,
    Norwegian,
    Polish,
    Portuguese,
    Spanish,
    Swedish,
    Turkish,
    Ukrainian,
}
