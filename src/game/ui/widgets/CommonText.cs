using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A text of a template that always says the same: "text | commonText says=UI_TEXT_HELP_MAIN".</summary>
public sealed class CommonText : Component
{
    public CCommonUiText.COMMON_UI_TEXT Says { get; set; }

    protected override void OnStart() => Object.Get<Text>()!.Value = UIManager.GetCommonUIText(Says);
}
