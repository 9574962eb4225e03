namespace Mossbell.Game;

/// <summary>The return button of a window frame.</summary>
public sealed class UIButtonControllerAndroidReturn : UIButtonController;
