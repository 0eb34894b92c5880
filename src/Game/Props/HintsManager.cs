using System.Text.Json;

namespace Marrowvale.Game.Props;

/// <summary>Shows pointing hands now and then, until the child has learnt what they teach.</summary>
public class HintsManager : TrackingManagerBase
{
    public const string SettingKey = "HintsManagerJson";
    private const float Forever = 1 << 30;

    public static HintsManager Instance = null!;

    /// <summary>A hint shows on one request in so many; at least 1.</summary>
    public int m_Interval = 3;

    /// <summary>How often it shows in all.</summary>
    public int m_MaxCount = 2;

    private HintsManagerData m_Data = new();

    public override void OnCreate()
    {
        m_Data = ReadData();
        InstanceStart(ref Instance);
    }

    public override void OnTearDown() => InstanceStop(ref Instance);

    /// <param name="root">Where the pointer sits.</param>
    /// <param name="axis">What it is mirrored about at the edge of the screen.</param>
    /// <param name="key">An empty one is neither counted nor limited.</param>
    /// <returns>Null when it is not this hint's turn.</returns>
    public HintEntity? StartHint(Node root, Node? axis, string templateName, string? key, float delay, float scale)
    {
        if (!string.IsNullOrEmpty(key) && !MustShowKey(key))
        {
            return null;
        }

        var hint = new HintEntity(axis, templateName, key, scale);
        hint.Construct(root, Node, delay, Forever);
        StartEntity(hint);
        return hint;
    }

    /// <summary>A refusal is counted here; a showing only once it has been seen, by <see cref="Add"/>.</summary>
    public bool MustShowKey(string key)
    {
        var index = m_Data.Keys.IndexOf(key);
        if (index < 0)
        {
            Append(key);
            return true;
        }

        var request = m_Data.Counts[index] + 1;
        if (request % m_Interval == 1 && request / m_Interval < m_MaxCount)
        {
            return true;
        }

        SetCount(index, request);
        return false;
    }

    public void Add(string? key)
    {
        for (var i = 0; i < m_Data.Keys.Count; i++)
        {
            if (m_Data.Keys[i] == key)
            {
                SetCount(i, m_Data.Counts[i] + 1);
            }
        }
    }

    /// <summary>The lesson is learnt: its hint never shows again.</summary>
    public void FinalizeKey(string key) =>
        SetCount(m_Data.Keys.IndexOf(key) is >= 0 and var index ? index : Append(key), 2 * m_Interval * m_MaxCount);

    public void ClearDatabase()
    {
        m_Data = new();
        SaveData();
    }

    public void SaveData()
    {
        StoredSettings.Game.SetText(SettingKey, RecordJson.Write(m_Data));
        StoredSettings.Game.Save();
    }

    private static HintsManagerData ReadData()
    {
        try
        {
            var stored = RecordJson.Read<HintsManagerData>(StoredSettings.Game.GetText(SettingKey));

            // Lists that do not pair up say nothing about any key.
            return stored is { Keys: { } keys, Counts: { } counts } && keys.Count == counts.Count ? stored : new();
        }
        catch (JsonException)
        {
            return new();
        }
    }

    private int Append(string key)
    {
        m_Data.Keys.Add(key);
        m_Data.Counts.Add(0);
        return m_Data.Keys.Count - 1;
    }

    private void SetCount(int index, int count)
    {
        m_Data.Counts[index] = count;
        SaveData();
    }
}
