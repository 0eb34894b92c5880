/*
 * Describes ready-made dragons by the variants of their parts and turns them into the record that
 * saves use. Record first makes one list of parts with their paths, then draws each column of the
 * record from it, so the same index means the same part throughout. Paths nest as the parts do:
 * most hang in a slot of the body, and the horns in the head that the neck brings.
 */
namespace Marrowvale.Content.Dragons;

/// <summary>The dragon colours, in the order of their indices in saves.</summary>
internal enum DragonHue
{
    /// <summary>
    /// Record writes these as numbers from 0, so Red is 0 and White is 9. A new colour belongs at
    /// the end.
    /// </summary>
    Red,
    Orange,
    Yellow,
    Green,
    Teal,
    Blue,
    Violet,
    Pink,
    Brown,
    White,
}

/// <summary>A ready-made colour dragon: a variant of each part, in one colour or with wings of another.</summary>
internal sealed record DragonLook(
    string Body,
    string Neck,
    string Tail,
    string Legs,
    string Arms,
    string Wings,
    string? Horns,
    DragonHue Hue,
    DragonHue? WingHue = null
)
{
    public static DragonLook Pickle =>
        new("Plump", "Bonny", "Arrow", "Chunky", "Stubby", "Bat", "Curved", DragonHue.Green);

    public static DragonLook Petal =>
        new("Shelled", "Dainty", "Plume", "Furry", "Finned", "Fairy", "Antlers", DragonHue.Violet, DragonHue.Pink);

    public static DragonLook Cinder =>
        new("Spiky", "Gruff", "Club", "Bird", "Clawed", "Feather", "Crest", DragonHue.Red, DragonHue.Orange);

    public static DragonLook Sunny =>
        new("Shelled", "Bonny", "Plume", "Chunky", "Stubby", "Feather", "Curved", DragonHue.Yellow, DragonHue.Teal);

    /// <summary>The record that the kit would write for this dragon.</summary>
    public ColorDragonMicroSaveData Record()
    {
        var body = $"{ColorDragonCharacter.ModelPath}/Parts/BodySlot";
        // The neck must stay last, because the path of the horns is built on that of the last
        // entry.
        List<(DragonViewType Type, string Variant, string Path)> parts =
        [
            (DragonViewType.Body, Body, body),
            OnBody(DragonViewType.Tail, Tail),
            OnBody(DragonViewType.Leg, Legs),
            OnBody(DragonViewType.Wings, Wings),
            OnBody(DragonViewType.Arm, Arms),
            OnBody(DragonViewType.Neck, Neck),
        ];
        if (Horns is not null)
        {
            parts.Add((DragonViewType.Head, Horns, $"{parts[^1].Path}/{ColorDragonCharacter.PartName}/Head/HeadSlot"));
        }

        // Wings take WingHue if there is one: Petal has wings of 7, Pink, and 6, Violet,
        // elsewhere. Without horns, every list is one entry shorter.
        return new()
        {
            Ids = [.. parts.Select(part => DragonParts.NameOf(part.Type, part.Variant))],
            Paths = [.. parts.Select(part => part.Path)],
            DisplacementName = [.. parts.Select(part => DragonParts.MarkOf(part.Type))],
            Colors = new()
            {
                Type = [.. parts.Select(part => (int)part.Type)],
                Index = [.. parts.Select(part => (int)(part.Type == DragonViewType.Wings ? WingHue ?? Hue : Hue))],
            },
        };

        (DragonViewType, string, string) OnBody(DragonViewType type, string variant) =>
            (type, variant, $"{body}/{ColorDragonCharacter.PartName}/{type}Slot");
    }
}
