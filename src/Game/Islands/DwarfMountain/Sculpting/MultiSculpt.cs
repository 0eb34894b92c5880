namespace Marrowvale.Game.Islands.DwarfMountain;

/// <summary>A block of stone with a figure inside, which comes free when the last part breaks off.</summary>
public class MultiSculpt : InteractableObject
{
    /// <summary>How the figure's id ends in the block's template.</summary>
    public const string InsideSuffix = "inside";

    public List<Sculpt> m_Sculpts = [];
    public DynamicObject m_ObjectInside = null!;
    public DynamicHint? m_Hint;

    public override void Init()
    {
        base.Init();
        Freeze();
    }

    public override void PostLoad()
    {
        base.PostLoad();
        Freeze();
    }

    public void CrushMade()
    {
        m_Hint.OrNull()?.Forget();
        if (!m_Sculpts.TrueForAll(part => part.IsCrushed()))
        {
            return;
        }
        var figure = m_ObjectInside;
        figure.Enable();

        // A fall takes its new parent only at the next physics step, when the block is gone.
        figure.Node.SetParent(null);
        figure.Run<BehaviourModelBase>(behaviour => behaviour.CreatePlacementModel(PlacementStates.PostDrag));
        this.EnableBodiesBelow(figure.Node, true);
        SceneObjectHelper.SafeDestroyObject(Node);
        figure.RunChildsObjectScope<AchievementMarker>(marker =>
            marker.StartAchievement(AchievementType.CharacterCreation, 0)
        );
    }

    /// <summary>The figure is part of the block's template, so a save must not list it as well.</summary>
    private void Freeze()
    {
        var id = m_ObjectInside.GetId();
        if (id.EndsWith(InsideSuffix, StringComparison.Ordinal))
        {
            m_ObjectInside.SetId(RegistratorNamesAndIds.GenerateId(id));
        }
        m_ObjectInside.Disable();
        this.EnableBodiesBelow(m_ObjectInside.Node, false);
    }
}
