using Mossbell.Engine;

namespace Mossbell.Game;

public static class SystemFunctions
{
    public static void CopyText(string text) => Device.Current.Clipboard = text;

    /// <summary>Without emoji and whatever else lies beyond the letters that the typefaces have.</summary>
    public static string ReplaceText(string text) => string.Concat(text.Where(static letter => !char.IsSurrogate(letter)));
}
