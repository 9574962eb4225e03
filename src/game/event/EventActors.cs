using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>The camera's operator in events. It rests until a script asks for something.</summary>
public sealed partial class EventCameraController : Component
{
    public void Initialize() { }
    public void InitializePosition() { }
    public void InitializeSize() { }
    public void SetGroundTransform(Transform ground) { }
    /// <summary>Remembers where the camera is, to come back there after a talk.</summary>
    public void SetInitializeGroungPos() { }
}

/// <summary>Moves a character as a script wants it.</summary>
public sealed partial class EventCharacterController : Component
{
    /// <summary>An event has the character.</summary>
    public bool mIsUpdate;

    public void Initialize(int character_id, TownCharacterManager town_character_manager) { }
    public void StopAction() { }
}

/// <summary>The fade of talks and events that play inside a scene.</summary>
public sealed partial class EventFadeController : Component
{
    public void Initialize() { }
}
