/*
 * Decides which floors and in-between pieces are active in two stages: the Enable methods write
 * the wanted state into m_Target, and Release applies it to the nodes for one value, on or off.
 * Switching on comes before switching off, so a new floor is there before the old one goes.
 * TopsManager separately shows scenery for as long as at least one key asks for it.
 */
namespace Marrowvale.Game.Scene;

/// <summary>Keeps only the floors in use switched on: one in play, two on a ride, all while saving or loading.</summary>
public class FloorsManager : AdvancedBehaviourOldWithInit
{
    private const float LingerSeconds = 0.5f;

    public static FloorsManager Instance = null!;

    public Node[] m_FloorTransforms = [];

    /// <summary>Piece i lies between floor i and the one above it.</summary>
    public Node[] m_MidFloorTransforms = [];

    private readonly Dictionary<Node, bool> m_Cur = [];
    private readonly OrderedDictionary<Node, bool> m_Target = [];

    private IEnumerable<Node> Pieces => m_FloorTransforms.Concat(m_MidFloorTransforms);

    public override void OnCreate() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public override void Init()
    {
        base.Init();
        foreach (var piece in Pieces)
        {
            // TryAdd leaves a state that was requested before Init as it is, and tolerates a piece
            // that is listed twice.
            m_Cur.TryAdd(piece, piece.IsActiveSelf);
            m_Target.TryAdd(piece, piece.IsActiveSelf);
        }
    }

    public Node[] GetFloorTransforms() => m_FloorTransforms;

    public void EnableAllFloors(bool e)
    {
        StopAllRoutines();
        EnableAllFloorsInternal(e);
        Release(true);
        Release(false);
    }

    /// <summary>Shows a floor at once; the others vanish a moment later.</summary>
    public void EnableSingleFloor(int i)
    {
        EnableAllFloorsInternal(false);
        EnableFloorInternal(i);
        Release(true);
        // The delayed release reads m_Target when it runs, not now. Going from floor 0 to 1 and
        // back within the half second therefore leaves floor 0 on, and floor 1 is switched off.
        StartRoutine(ReleaseMethod(false));
    }

    public void EnableAdditionalFloor(int i)
    {
        // Adds to the floors already wanted instead of replacing them. Floors still lingering from
        // EnableSingleFloor are switched off here without waiting.
        EnableFloorInternal(i);
        Release(true);
        Release(false);
    }

    private void EnableAllFloorsInternal(bool e)
    {
        foreach (var piece in Pieces)
        {
            m_Target[piece] = e;
        }
    }

    private void EnableFloorInternal(int i)
    {
        var floor = Math.Clamp(i, 0, m_FloorTransforms.Length - 1);
        m_Target[m_FloorTransforms[floor]] = true;
        // Picks the pieces below and above the floor: for floor 2, Take(3) leaves pieces 0 to 2
        // and Skip(1) leaves 1 and 2. For floor 0 the negative Skip drops nothing, so piece 0
        // remains, and past the last piece Take simply yields fewer.
        foreach (var neighbour in m_MidFloorTransforms.Take(floor + 1).Skip(floor - 1))
        {
            m_Target[neighbour] = true;
        }
    }

    private IEnumerator ReleaseMethod(bool e)
    {
        yield return Wait.EndOfFrame;
        yield return Wait.Seconds(LingerSeconds);
        Release(e);
    }

    private void Release(bool e)
    {
        // The copy keeps the loop valid if SetActive sets off code that changes m_Target.
        foreach (var (piece, _) in m_Target.Where(target => target.Value == e).ToArray())
        {
            m_Cur[piece] = e;
            piece.SetActive(e);
        }
    }
}

/// <summary>Shows the scenery beyond a floor's top and bottom only while a camera move could reveal it.</summary>
public class TopsManager : AdvancedBehaviour_Old
{
    public const string CameraKey = "camera";
    public const string PanelKey = "panel";

    public static TopsManager Instance = null!;

    public Node[] m_Tops = [];

    /// <summary>
    /// Each key is one reason to show the scenery. With "camera" and "panel" both set, removing one
    /// leaves it visible, and setting a key twice needs only one removal.
    /// </summary>
    private readonly HashSet<string> m_Keys = [];

    public TopsManager() => InstanceStart(ref Instance);

    public override void OnTearDown() => InstanceStop(ref Instance);

    public void Set(bool e, string key)
    {
        _ = e ? m_Keys.Add(key) : m_Keys.Remove(key);
        Refresh();
    }

    public void Refresh()
    {
        foreach (var top in m_Tops)
        {
            top.SetActive(m_Keys.Count > 0);
        }
    }
}
