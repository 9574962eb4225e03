namespace Mossbell.Game;

/// <summary>Finds the size at which a long English name fits into a list's cell.</summary>
public sealed class LetterSizeChecker
{
    readonly Dictionary<char, float> mDictionaryLetterSize = [];

    public void Initialize()
    {
        foreach (var row in CLetterSizeData.mLetterSizeDataStructDic?.Values ?? [])
            if (!string.IsNullOrEmpty(row.mLetter)) mDictionaryLetterSize[row.mLetter[0]] = row.mLength;
    }

    /// <summary>The largest size up to the given one. False when none fits or a letter's width isn't known.</summary>
    public bool FontSizeDown(string? text, float width, int font_size, out int out_font_size)
    {
        out_font_size = 0;
        if (string.IsNullOrEmpty(text)) return false;
        float sum = 0;
        foreach (char letter in text)
        {
            if (!mDictionaryLetterSize.TryGetValue(letter, out float length)) return false;
            sum += length;
        }
        for (int size = font_size; size > 0; size--)
        {
            if (sum * ((float)size / font_size) > width) continue;
            out_font_size = size;
            return true;
        }
        return false;
    }
}
