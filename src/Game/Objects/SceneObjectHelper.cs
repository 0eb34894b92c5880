using System.Diagnostics.CodeAnalysis;

namespace Marrowvale.Game.Objects;

/// <summary>Small operations on scene objects that game code needs everywhere.</summary>
public static class SceneObjectHelper
{
    /// <summary>Destroys an object after letting each of its placement models end properly.</summary>
    public static void SafeDestroyObject(Node? obj, bool immediate = false)
    {
        if (obj == null)
        {
            return;
        }

        foreach (var model in obj.GetAllBelow<BehaviourModelBase>())
        {
            model.CreatePlacementModel(PlacementStates.Destruction);
        }

        if (immediate)
        {
            obj.DestroyNow();
        }
        else
        {
            obj.Destroy();
        }
    }

    /// <summary>Frees an object from whatever holds or wears it, so that it falls from where it is.</summary>
    public static void ReleaseSM(InteractableObject obj)
    {
        obj.Run<Snapper>(snapper => snapper.GetSnapperHolder()?.ReleaseForced(snapper));
        obj.Run<Mount>(mount => mount.GetTrigger()?.UnMountForcedAll());
        obj.Run<BehaviourModelBase>(model =>
        {
            model.UnLockForced();
            model.CreatePlacementModel(PlacementStates.PostDrag);
        });
    }

    /// <summary>Destroys a component at the end of the frame.</summary>
    public static void Destroy(Component? component)
    {
        if (component != null)
        {
            component.Destroy();
        }
    }

    [return: NotNullIfNotNull(nameof(t))]
    public static Node[]? GetChildTransforms(Node? t) => Misc.GetChildTransforms(t);

    public static T? GetParent<T>(Node t)
        where T : class => Misc.GetParentObject<T>(t);

    public static string GetSceneObjectPath(Node t) => Misc.GetPath(t);

    /// <summary>Every <typeparamref name="T"/> in the subtree, but for branches below it that carry a <typeparamref name="T2"/>.</summary>
    public static List<T> FindComponentsWithTreeException<T, T2>(Node t)
        where T : class
        where T2 : class => Misc.FindComponentsWithTreeException<T, T2>(t, includeInactive: true);

    /// <summary>The product of the local x and y scales up to the root, whatever the rotations; z is 1.</summary>
    public static Vec3 GetLossyScale(Node t)
    {
        var scale = Vec3.One;
        for (var node = t; node != null; node = node.Parent)
        {
            scale *= node.LocalScale;
        }

        return scale.WithZ(1);
    }

    public static void Identity(Node t) => Misc.TransformIdentity(t);

    /// <summary>Lays a rectangle's corners on its anchors.</summary>
    public static void Identity(UiRect? rect) => rect.OrNull()?.SetOffsets(Vec2.Zero, Vec2.Zero);

    /// <summary>Puts a new node exactly where an old one hangs.</summary>
    public static void ParentizeCopy(Node newNode, Node oldNode)
    {
        newNode.SetParent(oldNode.Parent, keepWorldPose: false);
        newNode.LocalPosition = oldNode.LocalPosition;
        newNode.LocalAngles = oldNode.LocalAngles;
        newNode.LocalScale = oldNode.LocalScale;
    }

    public static void SetLocalPositionX(Node t, float x) => Vectors.SetLocalPositionX(t, x);

    public static void SetLocalPositionZet(Node t, float z) => Vectors.SetLocalPositionZet(t, z);

    public static Vec3 SetZ(Vec3 v, float z) => v.WithZ(z);

    public static Vec3 MulVector(Vec3 a, Vec3 b) => a * b;

    public static Vec3 DivVector(Vec3 a, Vec3 b) => Vectors.DivVector(a, b);

    public static Vec3 AbsVector(Vec3 v) => Vectors.AbsVector(v);
}
