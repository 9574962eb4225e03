/*
 * Runs the start and the end of the carpenter's scene within one call: when StartEvent returns,
 * the start delegate and then the end delegate have run, and one left null has been passed over.
 */
namespace Mossbell.Game;

/// <summary>The short scene in which the carpenter's people set to work.</summary>
public sealed partial class TownBuildingEventManager
{
    public delegate void StartDelegate();
    public delegate void EndDelegate();
    public delegate void EnableAlwaysUIDelegate(bool b);
    public delegate void CharacterActiveDelegate(bool b);

    public StartDelegate? mStartDelegate;
    public EndDelegate? mEndDelegate;
    public EnableAlwaysUIDelegate? mEnableAlwaysUIDelegate;
    public CharacterActiveDelegate? mCharacterActiveDelegate;

    public void LoadResource() { }
    public void Initialize() { }
    public void Update() { }

    public void StartEvent()
    {
        mStartDelegate?.Invoke();
        mEndDelegate?.Invoke();
    }
}
