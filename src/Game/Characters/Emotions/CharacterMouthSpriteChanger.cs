namespace Marrowvale.Game.Characters;

/// <summary>On a mouth: shows the shape from the character's parameters that a face clip asks for.</summary>
public class CharacterMouthSpriteChanger : Component
{
    /// <summary>Used when the character has no parameters.</summary>
    public DataCharacterBase? m_DynamicDataAlternative;

    private MeshView? _vectorView;
    private SpriteView? _spriteView;
    private CharacterBase? _character;
    private int m_LastId = int.MinValue;

    public override void OnFirstFrame()
    {
        _vectorView = Get<MeshView>();
        _spriteView = Get<SpriteView>();
        _character = GetAbove<CharacterBase>(includeInactive: true);
    }

    public void SetMouthSprite(int id)
    {
        if (id == m_LastId)
        {
            return;
        }

        // A clip that starts in the frame in which the head is built gets here first.
        if (m_LastId == int.MinValue)
        {
            OnFirstFrame();
        }

        m_LastId = id;
        if ((_character.OrNull()?.Parameters ?? m_DynamicDataAlternative) is not { } data)
        {
            Log.Warning("Character base not found " + Name);
        }
        else if (data.m_MouthSprites.Length > 0)
        {
            _spriteView?.Sprite = Nearest(data.m_MouthSprites, id);
        }
        else
        {
            ShowVectorMouth(data.m_MouthSVG, id);
        }
    }

    private static T? Nearest<T>(T[] shapes, int id)
        where T : class => shapes.Length == 0 ? null : shapes[Math.Clamp(id, 0, shapes.Length - 1)];

    private void ShowVectorMouth(Mesh[] shapes, int id)
    {
        if (id >= shapes.Length)
        {
            Log.Warning($"mouth svg index too much {id} >= {shapes.Length}");
        }

        _vectorView?.Mesh = Nearest(shapes, id);
    }
}
