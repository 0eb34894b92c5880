namespace Marrowvale.Content.Building;

/// <summary>The words for any toy.</summary>
internal static class ToyWords
{
    /// <summary>The sounds of the toy as it is picked up and as it lands.</summary>
    public static T Sounds<T>(this T toy, SoundType pick, SoundType drop)
        where T : Toy
    {
        toy.Object.Parameters.m_PickedSound = pick;
        toy.Object.Parameters.m_DropedSound = drop;
        return toy;
    }

    /// <summary>The toy can be put away in the tray, where it is shrunk to fit.</summary>
    public static T FitsTray<T>(this T toy)
        where T : Toy
    {
        const float Room = 2.4f;
        var box = toy.Art.Bounds;
        var scale = MathF.Min(1, Room / MathF.Max(box.Width, box.Height));
        toy.Add(() =>
            new ObjectToGuiWithVars
            {
                m_SelectionWidth = box.Width,
                m_SelectionHeight = box.Height,
                m_SelectionBottom = box.Center,
                m_SelectionScale = new(scale, scale, 1),
            }
        );
        return toy;
    }

    /// <summary>No finger can pick the toy up. Its parts may still answer a touch.</summary>
    public static T Untouchable<T>(this T toy)
        where T : Toy
    {
        toy.IsTouchable = false;
        return toy;
    }

    /// <summary>Bins take the toy.</summary>
    public static T Recycles<T>(this T toy, TrashType type)
        where T : Toy
    {
        toy.Object.m_CanRecycle = true;
        toy.Object.m_TrashType = type;
        return toy;
    }

    /// <summary>The toy turns by so many degrees, counter-clockwise, while it is held.</summary>
    public static T HeldAt<T>(this T toy, float degrees)
        where T : Toy
    {
        toy.Object.m_DragRotation = new(0, 0, degrees);
        return toy;
    }

    /// <summary>A part of the toy, such as a handle, slides under the finger.</summary>
    public static T HeldBy<T>(this T toy, string part)
        where T : Toy
    {
        toy.Object.m_CentriseOnPick = true;
        toy.Object.m_PiskOffset = toy.Art.PositionOf(part).Rotated(toy.Object.m_DragRotation.Z);
        return toy;
    }
}
