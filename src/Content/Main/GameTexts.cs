namespace Marrowvale.Content.Main;

/// <summary>The language tables of the game half: everything in English, and the map in three more languages.</summary>
internal static class GameTexts
{
    private static (string Key, string English)[] Menus =>
        [
            ("Exit_Title", "Leave the game?"),
            ("Exit_Text", "Everything will be here when you come back."),
            ("Exit_Stay", "Stay"),
            ("Exit_Leave", "Leave"),
            ("Reset_Title", "Start again?"),
            ("Reset_Text", "Every island goes back to how it was at first. This cannot be undone. Your stickers stay."),
            ("Reset_Confirm", "Start again"),
            ("Reset_Done", "As good as new!"),
            ("Calendar_Title", "December presents"),
            ("Gate_Title", "For grown-ups"),
            ("Gate_Hint", "Type this number in digits:"),
            ("Parents_Title", "For grown-ups"),
            ("Parents_Music", "Music"),
            ("Parents_Camera", "Camera"),
            ("Parents_Play_Title", "A world to play in"),
            (
                "Parents_Play",
                "The nine islands have no goals to reach and no way to lose. Your child sails from one to the next and makes up the story."
            ),
            ("Parents_Touch_Title", "How to play"),
            (
                "Parents_Touch",
                "Drag anything. Feed, dress and bathe the characters. Drag the background to look around, and take toys along on the ship's deck."
            ),
            ("Parents_Maths_Title", "A little maths on the way"),
            (
                "Parents_Maths",
                "A few questions come before some islands and floors. The maths button on the title screen leads to topics and progress."
            ),
            ("Parents_Saves_Title", "Everything stays where it was left"),
            (
                "Parents_Saves",
                "The islands are saved on this device by themselves. The round arrow on the map starts them afresh, and keeps the stickers."
            ),
            ("Parents_Website", "Visit our website"),
            ("MoreApps_Title", "More games"),
            ("MoreApps_Open", "Look"),
            ("MoreApps_Rate", "Rate this game"),
            ("Update", "Update"),
            ("Rate_Title", "Having fun?"),
            ("Rate_Text", "A grown-up can tell other families what you think of the game."),
            ("Rate_Yes", "Rate it"),
            ("Rate_No", "Later"),
            ("Rate_Never", "Don't ask again"),
        ];

    /// <summary>By map index.</summary>
    private static (string English, string Spanish, string Russian, string Arabic)[] Islands =>
        [
            ("Oakhollow", "Valle del Roble", "Дубовая Лощина", "وادي البلوط"),
            ("Dwarf Mountain", "Montaña de los Enanos", "Гора гномов", "جبل الأقزام"),
            ("Witch House", "Casa de la Bruja", "Дом ведьмы", "بيت الساحرة"),
            ("Sky Sailor Village", "Aldea de los Marineros del Cielo", "Деревня небесных моряков", "قرية بحارة السماء"),
            ("Dragon Playground", "Parque de los Dragones", "Площадка драконов", "ملعب التنانين"),
            ("Santa's Workshop", "Taller de Papá Noel", "Мастерская Санты", "ورشة بابا نويل"),
            ("Giants' Harbour", "Puerto de los Gigantes", "Гавань великанов", "ميناء العمالقة"),
            ("Bunny Garden", "Jardín de los Conejos", "Кроличий сад", "حديقة الأرانب"),
            ("Halloween Market", "Mercado de Halloween", "Ярмарка Хеллоуина", "سوق الهالوين"),
        ];

    /// <summary>The key of an island's name, by its map index.</summary>
    public static string IslandKey(int index) => $"Island_{index}";

    public static void Install()
    {
        AddTable(
            LanguageManager.MainTable,
            () => Menus.Select(row => new LanguageDataEntity2 { Key = row.Key, English = row.English })
        );
        AddTable(
            LanguageManager.MapTable,
            () =>
                Islands.Select(
                    (row, index) =>
                        new LanguageDataEntity2
                        {
                            Key = IslandKey(index),
                            English = row.English,
                            Spanish = row.Spanish,
                            Russian = row.Russian,
                            Arabic = row.Arabic,
                        }
                )
        );
        Catalog.AddText(LanguageManager.CsvNames, () => RecordJson.Write(new TemplatesManagerSaveData()));
        Catalog.AddText(LanguageManager.CsvPaths, () => RecordJson.Write(new TemplatesManagerSaveData()));
    }

    private static void AddTable(string path, Func<IEnumerable<LanguageDataEntity2>> rows) =>
        Catalog.AddText(path, () => RecordJson.Write(new LanguageData2 { Languages = [.. rows()] }));
}
