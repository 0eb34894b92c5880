/*
 * Finishes a colour dragon once its parts are built: fixed nodes are moved to markers found by
 * name in the parts, the body colours are handed to hair and wool, and the bodies that drip are
 * gathered anew. PostCharacterCreate on the root needs the parts in place, since it searches them
 * for its markers. Around a save, PreSave moves the face and the hat from their triggers to the
 * parking nodes, and PostSave puts them back.
 */
using Marrowvale.Game.Islands.SkySailorVillage;

namespace Marrowvale.Game.Creatures;

/// <summary>Fits the fixed nodes of a colour dragon to its parts, and keeps what it wears safe while it is saved.</summary>
public class ColorDragonPartsRoot : InteractableObject
{
    public Node m_CharacterTransform = null!;
    public Node m_HandsTransform = null!;

    /// <summary>The head is built anew at every load, so a hat is saved here.</summary>
    public Node m_HatTransform = null!;
    public Node m_FaceTransform = null!;
    public Node m_HorseBedTransform = null!;
    public Node m_HorseBedDragonHouseTransform = null!;

    private CharacterFaceTrigger? m_FaceTrigger;
    private HatTrigger? m_HatTrigger;

    /// <summary>
    /// Searched for on first use and then kept; while nothing is found, the next use searches
    /// again.
    /// </summary>
    private CharacterFaceTrigger? Face => m_FaceTrigger ??= OwnTrigger<CharacterFaceTrigger>();

    private HatTrigger? Hat => m_HatTrigger ??= OwnTrigger<HatTrigger>();

    public void PostCharacterCreate()
    {
        MoveFaceOnHead();
        At("HandsPosition", marker => m_HandsTransform.Position = marker.Position);
        At("CharacterPositionMarker", marker => m_CharacterTransform.Position = marker.Position);
        MoveHatToHead();
        At("Eyes", frames => Run<CharacterEyes>(eyes => eyes.SetEyes(frames)));
        // This takes the marker's local offset as it stands, whereas the dragon house bed below
        // gets the marker's world place turned into this root's space.
        At("HorseBedPosition", marker => m_HorseBedTransform.LocalPosition = marker.LocalPosition);
        At(
            "HorseBedPositionDragonHouse",
            marker => m_HorseBedDragonHouseTransform.LocalPosition = Node.ToLocal(marker.Position)
        );
        At(
            "Mouth",
            mouth => RunChildsObjectScope<ColorDragonEmotions>(face => face.SetAnimation(mouth.Get<ClipPlayer>()))
        );
    }

    public override void PreSave()
    {
        MoveFaceToObject();
        MoveHatToObject();
    }

    public override void PostSave()
    {
        MoveFaceOnHead();
        MoveHatToHead();
    }

    public void MoveFaceOnHead() => PutOn<FaceMount>(m_FaceTransform, Face);

    public void MoveHatToHead() => PutOn<HatMount>(m_HatTransform, Hat);

    public void MoveFaceToObject() => Park(Face, m_FaceTransform);

    public void MoveHatToObject() => Park(Hat, m_HatTransform);

    private static void PutOn<T>(Node parking, CharacterTrigger? trigger)
        where T : Mount => StaticRunChilds<T>(parking, worn => trigger?.FastMount(worn));

    /// <summary>
    /// Does nothing when the trigger is missing or holds nothing, so an empty head needs no check
    /// by the callers.
    /// </summary>
    private static void Park(CharacterTrigger? trigger, Node parking)
    {
        // The worn object is looked up before the unmount, because the trigger is the way to find
        // it.
        if (trigger?.GetMounted()?.GetParentObject() is not { } worn)
        {
            return;
        }

        trigger.UnMountForcedAll();
        worn.Run<BehaviourModelBase>(behaviour =>
        {
            behaviour.UnLockForced();
            behaviour.CreatePlacementModel("");
        });
        worn.Node.SetParent(parking);
        SceneObjectHelper.Identity(worn.Node);
    }

    private T? OwnTrigger<T>()
        where T : CharacterTrigger =>
        SceneObjectHelper.FindComponentsWithTreeException<T, ObjectBase>(Node).LastOrDefault();

    /// <summary>
    /// When no marker has the name, the step is skipped and the fixed node stays where it was.
    /// </summary>
    private void At(string name, Action<Node> use)
    {
        if (FindInObjectScope(name) is { } marker)
        {
            use(marker);
        }
    }
}

/// <summary>Gives what a brush or shears take off a colour dragon the colours of its body.</summary>
public class ColorDragonBrushEffect : HorseBrushEffect
{
    public void PostCharacterCreate(ColorCompositionMicroSaaveData colours)
    {
        // White stands when no entry is a body; with several, the last one wins. Zip stops at the
        // shorter list, so two types with one index give a single pair.
        var colour = Rgba.White;
        var alternate = Rgba.White;
        foreach (
            var (_, index) in colours.Type.Zip(colours.Index).Where(entry => entry.First == (int)DragonViewType.Body)
        )
        {
            var tables = DragonHouseManager.Instance;
            colour = tables.GetColor(CompositorObjectColorContainerType.DragonColor, index);
            alternate = tables.GetColor(CompositorObjectColorContainerType.DragonColorAlternate, index);
        }

        RunChildsObjectScope<HorseHairController>(hair => hair.SetColors(colour, alternate));
        RunChildsObjectScope<WoolEffect>(wool => wool.SetGradientColors(colour, alternate));
    }
}

/// <summary>The voice, and the size in the tray, that a part gives to the dragon built with it.</summary>
public class ColorDragonCharDataSelector : Component
{
    public DataObject m_ParameterObject = null!;
    public float m_VoicePitch = 1;

    public DataObject ReturnCharData() => m_ParameterObject;

    public float ReturnCharVoicePitch() => m_VoicePitch;
}

/// <summary>Lets a colour dragon drip from the parts that it was built of.</summary>
public class ColorDragonWetEffect : WetEffect
{
    public void PostCharacterCreate()
    {
        // Emptied first, so that bodies found earlier aren't kept beside those found now.
        m_Bodies.Clear();
        FindBodies();
    }
}
