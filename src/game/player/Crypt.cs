using System.Security.Cryptography;
using System.Text;

namespace Mossbell.Game;

/// <summary>The cipher of the save file and of ready-made rooms. It hides them from a casual look, no more.</summary>
public static class Crypt
{
    const int Block = 16;
    static readonly UTF8Encoding utf8 = new(false, throwOnInvalidBytes: true); // damage must not pass as odd letters

    /// <summary>Sixteen letters each; the game's main object may set others. Files can be read with the same two only.</summary>
    public static string Key = "Tq4mXcNw8ZeLpRs2", Vector = "uY7nKvQe2HsMfT9x";

    public static string Encrypt(string text)
    {
        var bytes = utf8.GetBytes(text);
        Array.Resize(ref bytes, (bytes.Length + Block - 1) / Block * Block);
        using var aes = Cipher();
        return Convert.ToBase64String(aes.EncryptCbc(bytes, utf8.GetBytes(Vector), PaddingMode.None));
    }

    /// <summary>Null when it can't be read. The text may end with up to fifteen zeros.</summary>
    public static string? Decrypt(string cryptText)
    {
        try
        {
            using var aes = Cipher();
            return utf8.GetString(aes.DecryptCbc(Convert.FromBase64String(cryptText), utf8.GetBytes(Vector), PaddingMode.None));
        }
        catch (Exception e) when (e is FormatException or CryptographicException or DecoderFallbackException)
        {
            SystemLog.OutputLogWarning(e.Message);
            SystemLog.OutputLogError("解読エラー.");
            return null;
        }
    }

    static Aes Cipher()
    {
        var aes = Aes.Create();
        aes.Key = utf8.GetBytes(Key);
        return aes;
    }
}
