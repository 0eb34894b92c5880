namespace Marrowvale.Learning.Shell;

// The pictures, looks and sentences that the settings can name.
public sealed partial class BrindleSettings
{
    public enum QuestionEntityState
    {
        Character,
        Powerup,
        Obstacle,
        Pathway,
        Location,
        Misc,
    }

    public enum SubQuestionEntityState
    {
        Standard,
        Height,
    }

    public enum AvatarPose
    {
        Normal,
    }

    public enum InterfaceType
    {
        None,
        Button,
        RedButton,
        GreenButton,
        ToggleButton,
        ButtonShadow,
        Background,
        InputField,
        LightText,
        DarkText,
        Arrow,
        ArrowShadow,
        Currency,
    }

    /// <summary>A named picture, such as an avatar.</summary>
    public sealed class QuestionEntity(string name, string imagePath)
    {
        public string Name = name;
        public string ImagePath = imagePath;

        /// <summary>0 for a girl, 1 for a boy.</summary>
        public int gender;

        /// <summary>Filled by whoever loads the picture.</summary>
        public Sprite? Image { get; set; }
    }

    /// <summary>A game's own look for one kind of control.</summary>
    public sealed class CustomInterfaceEntity(
        string name,
        InterfaceType type,
        string? imagePath,
        Rgba imageTint,
        string? fontPath,
        Rgba fontTint
    )
    {
        public string Name = name;
        public InterfaceType CustomInterfaceType = type;
        public string? CustomImagePath = imagePath;
        public Rgba CustomImageTint = imageTint;
        public string? CustomFontPath = fontPath;
        public Rgba CustomFontTint = fontTint;
        public bool UsesImage = !string.IsNullOrEmpty(imagePath);
        public bool UsesFont = !string.IsNullOrEmpty(fontPath);

        public Sprite? CustomImage { get; set; }

        public Font? CustomFont { get; set; }
    }

    /// <summary>A game's own sentence in four languages.</summary>
    public sealed class CustomSentence
    {
        public string EnglishSentence = "";
        public string DanishSentence = "";
        public string NorwegianSentence = "";
        public string SwedishSentence = "";

        /// <param name="language">The system language's English name.</param>
        public string GetLocalisedSentence(string language)
        {
            var sentence = language switch
            {
                "Danish" => DanishSentence,
                "Norwegian" => NorwegianSentence,
                "Swedish" => SwedishSentence,
                _ => EnglishSentence,
            };
            return sentence.Replace("\\n", "\n");
        }
    }
}
