using static Marrowvale.Game.Scene.SpokenLanguage;

namespace Marrowvale.Game.Features;

// Buttons of another make: long, centred, docked, many-cornered or with two pictures.

/// <summary>Lets any control open the sticker book.</summary>
public class StickerBook_Icon : AdvancedBehaviour_Old
{
    public void OpenStickerBook()
    {
        SoundManager.Instance.CreateAudio(PickSounds.Plastic, delay: 0, loop: false, Node, inGame: false);
        StickerBook.Instance.OpenBook();
    }
}

// Helpers for making content, which is drawn and written by now.

/// <summary>A voice, and how many characters have it.</summary>
public class CharacterNameCount
{
    public string m_Character = "";
    public int m_Count;
}

/// <summary>Authoring: counts how many characters share each voice.</summary>
public class CalculateSoundVariations : Component
{
    public List<DataCharacterBase> m_CharacterDataList = [];
    public List<CharacterNameCount> m_Data = [];

    /// <summary>The character's first sound name, up to its "^".</summary>
    public static string GetCharacterSoundName(DataCharacterBase c) =>
        c.m_EmotionSoundNames.SelectMany(list => list?.m_Sounds ?? []).FirstOrDefault("").Split('^')[0];

    public void Calculate()
    {
        foreach (var voice in m_CharacterDataList.Select(GetCharacterSoundName))
        {
            if (m_Data.Find(entry => entry.m_Character == voice) is { } known)
            {
                known.m_Count++;
            }
            else
            {
                m_Data.Add(new() { m_Character = voice, m_Count = 1 });
            }
        }
    }
}

/// <summary>Authoring: gives the leg bodies of several characters one radius.</summary>
public class HumanLegColliderSize : Component
{
    private const string Body = "Scaler/Model/Body1/";

    private static readonly string[] Legs =
    [
        "LeftLeg1 1",
        "LeftLeg1 1/LeftLeg2 1",
        "RightLeg1 1",
        "RightLeg1 1/RightLeg2 1",
    ];

    public List<Node> m_Humands = [];
    public float m_Radius = 0.14f;

    public void Widen()
    {
        foreach (var leg in m_Humands.SelectMany(human => Legs.Select(path => human[Body + path])))
        {
            leg.Get<PhysicsCapsule>()!.SetRadius(m_Radius);
        }
    }
}

/// <summary>The poses of a node's children, as four lists of one length.</summary>
public class TransformSaveLoadData
{
    public List<string> Path = [];
    public List<Triple> Position = [];
    public List<Triple> Rotation = [];
    public List<Triple> Scale = [];

    /// <summary>A vector as the file spells it.</summary>
    public class Triple
    {
        public float x;
        public float y;
        public float z;

        public static implicit operator Triple(Vec3 v) =>
            new()
            {
                x = v.X,
                y = v.Y,
                z = v.Z,
            };

        public static implicit operator Vec3(Triple t) => new(t.x, t.y, t.z);
    }
}

/// <summary>Authoring: writes the poses of a node's children to a file, and puts children of the same names back.</summary>
public class TransformSaveLoad : Component
{
    /// <summary>The file of the by-name operations.</summary>
    public new string Name = "";

    /// <summary>Relative to the working folder.</summary>
    public static string Folder { get; set; } = "ExportedObj";

    private string TemplateName =>
        RegistratorNamesAndIds.TruncateId(InteractableObject.StaticGetParentObject(Node)!.GetId());

    public static void Save(string name, Node node)
    {
        var data = new TransformSaveLoadData();
        foreach (var child in node.Children)
        {
            data.Path.Add(child.Name);
            data.Position.Add(child.LocalPosition);
            data.Rotation.Add(child.LocalAngles);
            data.Scale.Add(child.LocalScale);
        }

        Directory.CreateDirectory(Folder);
        File.WriteAllText($"{Folder}/{name}", RecordJson.Write(data));
        EngineLog.Info("Save " + name);
    }

    public static void Load(string name, Node node)
    {
        var data = RecordJson.Read<TransformSaveLoadData>(File.ReadAllText($"{Folder}/{name}"));
        foreach (var child in node.Children)
        {
            if (data.Path.LastIndexOf(child.Name) is >= 0 and var i)
            {
                child.LocalPosition = data.Position[i];
                child.LocalAngles = data.Rotation[i];
                child.LocalScale = data.Scale[i];
            }
        }

        EngineLog.Info("Load " + name);
    }

    public void SaveByName() => Save(Name, Node);

    public void LoadByName() => Load(Name, Node);

    /// <summary>Saves to the one file that all objects of this template share.</summary>
    public void SaveAsObject() => Save(TemplateName, Node);

    public void LoadAsObject() => Load(TemplateName, Node);
}

// Parts of developers' test scenes, which the game does not ship.

/// <summary>A developer's button that moves on to the next language and shows its name.</summary>
public class TEMP_LangButton : HudButton
{
    public WorldText m_Text = null!;

    public override void Do() => this.AtEndOfFrame(() => m_Text.Text = Stage.Find<Testing>()!.ChangeLang());
}

/// <summary>For a developer's test scene: cycles the language and wipes the settings.</summary>
public class Testing : AdvancedBehaviour_Old
{
    private static readonly SpokenLanguage[] Cycle =
    [
        English,
        Arabic,
        French,
        German,
        Italian,
        Portuguese,
        Russian,
        Spanish,
        Lithuanian,
    ];

    public UiLabel? m_LangButtonText;
    public List<CharacterEmotions> m_LastTouchedCharacter = [];

    private int m_Language;

    /// <returns>The new language's name.</returns>
    public string ChangeLanguage()
    {
        var language = Cycle[m_Language++ % Cycle.Length];
        LanguageManager.Instance.ChangeLanguage(language, load: true);
        Log.Debug($"{language}");
        return $"{language}";
    }

    /// <inheritdoc cref="ChangeLanguage"/>
    public string ChangeLang() => ChangeLanguage();

    public void ResetPlayerPrefs()
    {
        Log.Debug("Reset player prefs ...");
        foreach (
            var store in (SettingsStore[])[StoredSettings.Game, StoredSettings.Learning, StoredSettings.Credentials]
        )
        {
            store.DeleteAll();
            store.Save();
        }
    }
}

/// <summary>For developers: fills the book's strip with different stickers at random.</summary>
public class TEMP_StickerGenerator : Component
{
    public SnapperHolder_UnusedStickers m_SHUnuseds = null!;
    public List<Template> m_Stickers = [];
    public int m_GenerateAmmount = 40;

    public void GenerateStickers()
    {
        List<Template> drawn = [.. m_Stickers];
        Rng.Shuffle(drawn);
        foreach (var template in drawn.Take(m_GenerateAmmount))
        {
            m_SHUnuseds.FastSnap(template.Spawn().Get<Snapper>()!);
        }

        StickerBook.Instance.UpdateStickerCounts();
    }
}
