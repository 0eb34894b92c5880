/*
 * Makes an ice cream in steps that are timed by key frames of one clip. A touch on the empty
 * machine plays the clip, whose keys create and snap a locked cone, pour the topping and at last
 * unlock it; taking it plays the release clip. Whether something is snapped in the holder is the
 * machine's only record of being full, and touch, doors and pose all ask it through HasIceCream.
 * IceCreamShape holds the look and its saved indices, and SweetsMachineDoors slides the doors only
 * while no ice cream is held.
 */
namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>The machine that makes an ice cream at a touch, and keeps it until it is taken.</summary>
public class SweetsMachine : SnapperHolderNoSnap
{
    public const string CreateKey = "Create";
    public const string PourKey = "Pour";
    public const string FinishedKey = "Finished";

    public ClipPlayer m_Animation = null!;
    public ObjectInstanceCreator m_IceCreamCreator = null!;
    public string m_ProcessAnimation = "SweetsMachine_IceCreamProcess";
    public string m_ReleaseAnimation = "SweetsMachine_IceCreamEnd";

    public bool HasIceCream => GetAnySnappedSnapper() != null;

    /// <summary>A floor change stops the clip, which would leave a bare cone locked in for ever.</summary>
    public override void OnActivate()
    {
        // The clip may have stopped before its Pour key, so the topping is shown at once, without
        // its animation.
        GetAnySnappedSnapper()?.Run<IceCreamShape>(iceCream => iceCream.m_TopAnimation.Play(true, fast: true));
        HandOver();
        // The pose is set to match the holder: the clip's end with an ice cream inside, its start
        // when empty.
        m_Animation.Sample(m_ProcessAnimation, HasIceCream ? 1 : 0);
    }

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        Node.PlaySound(PickSounds.Plastic);
        // A full machine only clicks; running the clip again would reach the Create key and drop a
        // second cone into the holder.
        if (!HasIceCream)
        {
            m_Animation.Play(m_ProcessAnimation);
            Node.PlaySound(MountainSounds.Floor2.IceMachinePlay);
        }
    }

    public override void AnimationKeyFrame(string key)
    {
        base.AnimationKeyFrame(key);
        switch (key)
        {
            case CreateKey:
                DropCone();
                break;
            case PourKey:
                // Pouring acts on whatever is snapped, so Create must come earlier in the clip;
                // with an empty holder this key does nothing.
                GetAnySnappedSnapper()?.Run<IceCreamShape>(Pour);
                break;
            case FinishedKey:
                HandOver();
                break;
        }
    }

    public override void Release(Snapper snapper)
    {
        base.Release(snapper);
        m_Animation.Play(m_ReleaseAnimation);
        Node.PlaySound(MountainSounds.Floor2.IceMachineTake);
    }

    public override void PostLoad()
    {
        base.PostLoad();
        if (HasIceCream)
        {
            // The clip's progress is not restored, so a machine loaded with an ice cream goes
            // straight to the finished pose.
            m_Animation.Sample(m_ProcessAnimation, 1);
        }
    }

    private static void Pour(IceCreamShape iceCream)
    {
        // This draw replaces the topping chosen in DropCone, so the flavour that is seen pouring
        // is the one that is kept and saved.
        iceCream.SetRandomTopping();
        iceCream.ShowTopping();
    }

    private void DropCone()
    {
        var made = m_IceCreamCreator.CreateObject();
        // The bodies go off before the cone is snapped, so that it can't be taken half made.
        // HandOver must turn them on again, or it stays locked in.
        this.EnableBodiesBelow(made, false);
        StaticRun<Snapper>(made, Snap);
        StaticRun<IceCreamShape>(
            made,
            iceCream =>
            {
                iceCream.SetRandomBottom();
                // A topping is set already now, so that the sprite, the food colour and the saved
                // index agree even before Pour runs.
                iceCream.SetRandomTopping();
            }
        );
    }

    private void HandOver()
    {
        if (GetAnySnappedSnapper() is { } iceCream)
        {
            // Turning on bodies that are on already changes nothing, so both OnActivate and the
            // Finished key may come here.
            this.EnableBodiesBelow(iceCream.Node, true);
        }
    }
}

/// <summary>The saved flavour and cone of an ice cream.</summary>
public class IceCreamMicroSaveData : StateMicroSaveData
{
    public int TopNr;
    public int BotNr;
}

/// <summary>An ice cream: one of several toppings on one of several cones.</summary>
public class IceCreamShape : InteractableObject
{
    public List<Sprite> m_ToppingsSprites = [];
    public List<Rgba> m_ColorsByTopping = [];
    public List<Sprite> m_BottomsSprite = [];
    public FoodParameters m_FoodParametersScript = null!;
    public SpriteView m_BottomRenderer = null!;
    public SpriteView m_TopRenderer = null!;

    /// <summary>Forward shows the topping.</summary>
    public OptiTwoStateAnimation m_TopAnimation = null!;
    public int m_TopNr;
    public int m_BotNr;

    public override StateMicroSaveData? GetState() => new IceCreamMicroSaveData { TopNr = m_TopNr, BotNr = m_BotNr };

    public override void ApplyState(StateMicroSaveData data)
    {
        if (data is not IceCreamMicroSaveData saved)
        {
            return;
        }
        // Clamping keeps a saved index inside the present list: with five toppings, 7 becomes 4.
        m_TopNr = Maths.Clamp(saved.TopNr, 0, m_ToppingsSprites.Count - 1);
        m_BotNr = Maths.Clamp(saved.BotNr, 0, m_BottomsSprite.Count - 1);
        ChangeTopping(m_TopNr);
        ChangeBottom(m_BotNr);
        m_TopAnimation.Play(true, fast: true);
    }

    public void ShowTopping() => m_TopAnimation.Play(true, fast: false);

    public void SetRandomTopping() => ChangeTopping(m_TopNr = Rng.Range(0, m_ToppingsSprites.Count));

    /// <summary>
    /// ChangeBottom reads m_BotNr and ignores its argument, so the assignment inside the call is
    /// what picks the cone.
    /// </summary>
    public void SetRandomBottom() => ChangeBottom(m_BotNr = Rng.Range(0, m_BottomsSprite.Count));

    public void ChangeTopping(int index)
    {
        m_TopRenderer.Sprite = m_ToppingsSprites[index];
        // The colour is looked up by the topping's index, so the two lists must keep the same
        // order.
        m_FoodParametersScript.m_Color = m_ColorsByTopping[index];
    }

    /// <summary>Shows the stored cone, whatever the index.</summary>
    public void ChangeBottom(int index) => m_BottomRenderer.Sprite = m_BottomsSprite[m_BotNr];
}

/// <summary>The ice cream machine's glass doors, which a finger holds open while the machine rests.</summary>
public class SweetsMachineDoors : InteractableObject
{
    public SweetsMachine m_Machine = null!;
    public ClipPlayer m_Animation = null!;
    public string m_DoorsAnimation = "SweetsMachine_IceCreamDoors";

    public override void ActionDown(Vec3 mousePosition, int index)
    {
        base.ActionDown(mousePosition, index);
        // The clip runs backwards from its end to its start, where the doors are open; the release
        // plays it forwards again.
        Slide(speed: -1, from: 1);
    }

    public override void ActionUp(Vec3 mousePosition)
    {
        base.ActionUp(mousePosition);
        Slide(speed: 1, from: 0);
    }

    private void Slide(float speed, float from)
    {
        // Another clip on this player has priority, while the doors' own clip may be cut short, so
        // a quick release can still shut them.
        if (m_Machine.HasIceCream || (m_Animation.IsAnyPlaying && !m_Animation.IsPlaying(m_DoorsAnimation)))
        {
            return;
        }
        m_Animation.Play(m_DoorsAnimation);
        var doors = m_Animation[m_DoorsAnimation]!;
        doors.Speed = speed;
        doors.NormalizedTime = from;
        Node.PlaySound(MountainSounds.Floor2.IceMachineDoorSlide);
    }
}
