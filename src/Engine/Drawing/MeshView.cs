namespace Marrowvale.Engine.Drawing;

/// <summary>Shows a mesh in the node's space.</summary>
public class MeshView : Drawable
{
    private Mesh? _ownMesh;

    /// <summary>The mesh, which others may share.</summary>
    public Mesh? Mesh { get; set; }

    /// <summary>A mesh that only this view has: the shared one is replaced by a copy at the first call.</summary>
    public Mesh OwnMesh
    {
        get
        {
            if (_ownMesh is null || _ownMesh != Mesh)
            {
                Mesh = _ownMesh = Mesh?.Copy() ?? new Mesh();
            }
            return _ownMesh;
        }
    }

    public override Box3 LocalBounds => Mesh?.Bounds ?? default;

    public override void Draw(Painter painter)
    {
        if (Mesh is not null)
        {
            painter.DrawMesh(Mesh, Mesh.Vertices, Node.WorldMatrix, Material);
        }
    }
}
