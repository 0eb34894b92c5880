/*
 * Supplies the language texts as JSON, in the form of an object of tables that each map keys to
 * words. Spanish is a literal kept here, while English is written out from the tables built into
 * BrindleLocalisation. ShellResources registers both in the catalog under the localisation folder,
 * so a key added to the built-in tables needs a Spanish entry as well.
 */
namespace Marrowvale.Content.Learning;

/// <summary>The words that ship with the game. A file must hold every key of every table.</summary>
internal static class LanguageFiles
{
    /// <summary>
    /// Translate only the values, since the keys are what the game looks up. This is a raw string,
    /// so the \n in "revivereward" reaches the JSON reader as an escape and becomes a line break
    /// there. The numbered braces are places for values and must survive translation:
    /// "currencygoal" filled with 5, 30 and " para revivir" reads "Responde 5 preguntas. Gana 30
    /// monedas para revivir", which is why that last text begins with a space.
    /// </summary>
    public const string Spanish = """
        {
          "ShopPanel": {
            "jackpot": "¡el premio gordo!", "goldsmall": "30 monedas", "goldmedium": "120 monedas",
            "goldlarge": "300 monedas", "20 Correct Answers": "20 aciertos", "5 Correct Answers": "5 aciertos",
            "15 Correct Answers": "15 aciertos", "30 Correct Answers": "30 aciertos"
          },
          "StatsPanel": {
            "Weekly": "Semanal", "Monthly": "Mensual", "Quarterly": "Trimestral", "Questions": "Preguntas",
            "Parents": "Familias"
          },
          "NumbernookPanel": {
            "mysteryquestions": "Empieza aquí", "Level": "Nivel", "Math": "Matemáticas", "Prog": "Programación"
          },
          "MenuPanel": { "helptext": "", "privacytext": "", "supporttext": "" },
          "PickPlayerPanel": { "GRADE": "CURSO" },
          "RewardPanel": {
            "currencygoal": "Responde {0} preguntas. Gana {1} monedas{2}",
            "currencygoalsingle": "Responde {0} pregunta. Gana {1} monedas{2}",
            "fixedreward": "Responde {0} preguntas. Gana {1}", "fixedrewardsingle": "Responde {0} pregunta. Gana {1}",
            "singlequestion": "Responde preguntas para ganar más monedas", "revive": " para revivir",
            "revivereward": "¡Necesito revivir!\n¿Me ayudas?"
          },
          "Errors": {
            "Error": "Error", "Invalid email": "El correo no es válido", "Email not found": "No encontramos ese correo",
            "Password mismatch": "Las contraseñas no coinciden", "Player exist": "Ese jugador ya existe",
            "An error occured..": "Algo ha salido mal", "Please check your email": "Revisa tu correo",
            "Please check your internet connection": "Revisa tu conexión a internet",
            "NoServer": "No hemos podido conectar con el servidor"
          },
          "ProgPanel": {
            "completed": "Código completo", "failed": "Código incompleto", "moveright": "Derecha",
            "moveleft": "Izquierda", "moveup": "Arriba", "movedown": "Abajo", "moveforward": "Avanza",
            "turnleft": "Gira a la izquierda", "turnright": "Gira a la derecha", "Try again": "Reintentar",
            "Tutorial completed!": "¡Tutorial completado!", "LevelUp": "Subes de nivel"
          },
          "QuestionFlow": {
            "gameover": "FIN DEL JUEGO", "textBubble": "Llena la barra para", "oneQuestion": "Pregunta",
            "multiQuestions": "Preguntas", "revive": "REVIVIR", "play": "JUGAR", "play again": "JUGAR otra vez",
            "game unlock": "JUEGO ABIERTO", "coins": "MONEDAS", "amazing": "GENIAL", "Well Done!": "¡Muy bien!",
            "Quit?": "¿Salir?"
          }
        }
        """;

    /// <summary>The built-in texts, written out as a file.</summary>
    public static string English()
    {
        // The tables belong to a component instance, so one is obtained through a throwaway
        // template instead of from the running scene.
        var builtIn = new Template(() => new Node().Add<BrindleLocalisation>().Node).Get<BrindleLocalisation>()!;
        // The section's name becomes the table's key, as in "ShopPanel". Two tables with the same
        // section would make ToDictionary throw.
        return UntypedJson.Write(
            builtIn.FileFedTables().ToDictionary(entry => entry.Section.ToString(), entry => entry.Table)
        );
    }
}
