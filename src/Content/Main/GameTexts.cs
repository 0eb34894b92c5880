/*
 * Puts the game's texts into the catalogue under the names that LanguageManager defines. Install
 * registers four entries: the main table, the map table and two that hold only default save data.
 * Each entry is a function, so its rows are gathered and turned into JSON when the catalogue calls
 * it and not while Install runs. The map table's keys come from IslandKey, which IslandBuilder
 * also uses for the labels on the map, so the two sides agree as long as both go through that
 * method.
 */
namespace Marrowvale.Content.Main;

/// <summary>The language tables of the game half: everything in English and Spanish, and the islands' names in two more.</summary>
internal static class GameTexts
{
    /// <summary>
    /// Each read builds a new array, and the fields go by position: key, English, Spanish. Keys
    /// must differ, though texts may repeat, as "Gate_Title" and "Parents_Title" do. Nothing here
    /// checks for a key used twice. "Parents_Play" spells out that there are nine islands, which
    /// matches the nine entries of GameScene.WorldNames, so a change to that list has to be carried
    /// into both languages by hand.
    /// </summary>
    private static (string Key, string English, string Spanish)[] Texts =>
        [
            ("Exit_Title", "Leave the game?", "¿Salir del juego?"),
            ("Exit_Text", "Everything will be here when you come back.", "Todo seguirá aquí cuando vuelvas."),
            ("Exit_Stay", "Stay", "Quedarme"),
            ("Exit_Leave", "Leave", "Salir"),
            ("Reset_Title", "Start again?", "¿Empezar de nuevo?"),
            (
                "Reset_Text",
                "Every island goes back to how it was at first. This cannot be undone. Your stickers stay.",
                "Todas las islas vuelven a estar como al principio. No se puede deshacer. Tus pegatinas se quedan."
            ),
            ("Reset_Confirm", "Start again", "Sí, empezar"),
            ("Reset_Done", "As good as new!", "¡Todo como nuevo!"),
            ("Calendar_Title", "December presents", "Regalos de diciembre"),
            ("Gate_Title", "For grown-ups", "Para los adultos"),
            ("Gate_Hint", "Type this number in digits:", "Escribe este número con cifras:"),
            ("Parents_Title", "For grown-ups", "Para los adultos"),
            ("Parents_Music", "Music", "Música"),
            ("Parents_Camera", "Camera", "Cámara"),
            ("Parents_Play_Title", "A world to play in", "Un mundo para jugar"),
            (
                "Parents_Play",
                "The nine islands have no goals to reach and no way to lose. Your child sails from one to the next and makes up the story.",
                "En las nueve islas no hay metas ni se puede perder. Tu peque navega de una a otra e inventa su propia historia."
            ),
            ("Parents_Touch_Title", "How to play", "Cómo se juega"),
            (
                "Parents_Touch",
                "Drag anything. Feed, dress and bathe the characters. Drag the background to look around, and take toys along on the ship's deck.",
                "Todo se arrastra. Da de comer, viste y baña a los personajes. Arrastra el fondo para mirar alrededor y lleva juguetes en el barco."
            ),
            ("Parents_Maths_Title", "A little maths on the way", "Matemáticas por el camino"),
            (
                "Parents_Maths",
                "A few questions come before some islands and floors. The maths button on the title screen leads to topics and progress.",
                "Antes de algunas islas y pisos hay unas preguntas. El botón de matemáticas de la pantalla de inicio lleva a los temas y al progreso."
            ),
            ("Parents_Saves_Title", "Everything stays where it was left", "Todo se queda donde estaba"),
            (
                "Parents_Saves",
                "The islands are saved on this device by themselves. The round arrow on the map starts them afresh, and keeps the stickers.",
                "Las islas se guardan solas en este dispositivo. La flecha redonda del mapa las deja como al principio y conserva las pegatinas."
            ),
            ("Parents_Website", "Visit our website", "Nuestra web"),
            ("MoreApps_Title", "More games", "Más juegos"),
            ("MoreApps_Open", "Look", "Ver"),
            ("MoreApps_Rate", "Rate this game", "Valorar el juego"),
            ("Update", "Update", "Actualizar"),
            ("Rate_Title", "Having fun?", "¿Te diviertes?"),
            (
                "Rate_Text",
                "A grown-up can tell other families what you think of the game.",
                "Un adulto puede contarles a otras familias qué te parece el juego."
            ),
            ("Rate_Yes", "Rate it", "Valorar"),
            ("Rate_No", "Later", "Más tarde"),
            ("Rate_Never", "Don't ask again", "No preguntar más"),
            // The sticker book's headings and titles, by the names of what they head.
            ("MagicWeapon", "Magic weapons", "Armas mágicas"),
            ("FlameSword", "Flame sword", "Espada de fuego"),
            ("FrostAxe", "Frost axe", "Hacha de hielo"),
            ("ThunderHammer", "Thunder hammer", "Martillo del trueno"),
            ("MoonStaff", "Moon staff", "Varita de luna"),
            ("MagicDress", "Magic dresses", "Vestidos mágicos"),
            ("QueensGown", "Queen's gown", "Vestido de reina"),
            ("PrincessDress", "Princess dress", "Vestido de princesa"),
            ("WitchsDress", "Witch's dress", "Vestido de bruja"),
            ("SunDress", "Sun dress", "Vestido de sol"),
            ("MiniDragon", "Mini dragons", "Minidragones"),
            ("EmberDragon", "Ember dragon", "Dragón de brasa"),
            ("PuddleDragon", "Puddle dragon", "Dragón de charco"),
            ("CloverDragon", "Clover dragon", "Dragón de trébol"),
            ("BerryDragon", "Berry dragon", "Dragón de mora"),
            ("MagicFlower", "Magic flowers", "Flores mágicas"),
            ("SunBloom", "Sun bloom", "Flor de sol"),
            ("HeartBloom", "Heart bloom", "Flor de corazón"),
            ("StarBloom", "Star bloom", "Flor de estrella"),
            ("FireBloom", "Fire bloom", "Flor de fuego"),
        ];

    /// <summary>The islands' names by their map index.</summary>
    private static (string English, string Spanish, string Russian, string Arabic)[] Islands =>
        [
            ("Oakhollow", "Valle del Roble", "Дубовая Лощина", "وادي البلوط"),
            ("Dwarf Mountain", "Montaña de los Enanos", "Гора гномов", "جبل الأقزام"),
            ("Witch House", "Casa de la Bruja", "Дом ведьмы", "بيت الساحرة"),
            ("Sky Sailor Village", "Aldea de los Marineros del Cielo", "Деревня небесных моряков", "قرية بحارة السماء"),
            ("Dragon Playground", "Parque de Dragones", "Площадка драконов", "ملعب التنانين"),
            ("Santa's Workshop", "Taller de Papá Noel", "Мастерская Санты", "ورشة بابا نويل"),
            ("Giants' Harbour", "Puerto de los Gigantes", "Гавань великанов", "ميناء العمالقة"),
            ("Bunny Garden", "Jardín de los Conejos", "Кроличий сад", "حديقة الأرانب"),
            ("Halloween Market", "Mercado de Halloween", "Ярмарка Хеллоуина", "سوق الهالوين"),
        ];

    /// <summary>The key of an island's name, by its map index.</summary>
    public static string IslandKey(int index) => $"Island_{index}";

    /// <summary>
    /// Only registers functions, so it costs little and reads neither Texts nor Islands itself. A
    /// further language needs a new field in the tuples and also an assignment in the matching
    /// projection below, since the columns are copied one by one.
    /// </summary>
    public static void Install()
    {
        // Copies each row field by field: ("Exit_Stay", "Stay", "Quedarme") becomes an entity with
        // that key and those two texts. Russian and Arabic are not set here, so in this table they
        // keep the entity's defaults.
        AddTable(
            LanguageManager.MainTable,
            () =>
                Texts.Select(row => new LanguageDataEntity2
                {
                    Key = row.Key,
                    English = row.English,
                    Spanish = row.Spanish,
                })
        );
        // The key comes from the row's position and not from its name: row 0, Oakhollow, becomes
        // "Island_0" and row 3, Sky Sailor Village, becomes "Island_3". The map asks by
        // MapIsland.Index, which is the world's position in GameScene.WorldNames, so both lists
        // must keep the same order. A row put into only one of them would give every later island
        // its neighbour's name.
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
        // These two entries are not language tables. Each holds a TemplatesManagerSaveData with
        // nothing set, so whoever reads the name gets well-formed JSON of a default object.
        Catalog.AddText(LanguageManager.CsvNames, () => RecordJson.Write(new TemplatesManagerSaveData()));
        Catalog.AddText(LanguageManager.CsvPaths, () => RecordJson.Write(new TemplatesManagerSaveData()));
    }

    /// <summary>
    /// Takes the rows as a function so that the table behind them is not even built until the
    /// catalogue asks for the text. The spread then runs the query and keeps the order of the rows,
    /// and an empty query would give a table with an empty list. Each call of the registered
    /// function builds and writes the whole table again.
    /// </summary>
    private static void AddTable(string path, Func<IEnumerable<LanguageDataEntity2>> rows) =>
        Catalog.AddText(path, () => RecordJson.Write(new LanguageData2 { Languages = [.. rows()] }));
}
