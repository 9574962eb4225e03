using System.Security.Cryptography;
using System.Text;

namespace Mossbell.Game;

/// <summary>The cipher of the save file and of ready-made rooms. It hides them from a casual look, no more.</summary>
public static class Crypt
{
    /// <summary>Sixteen letters each; files can be read with the same two only.</summary>
    public static string Key = "Tq4mXcNw8ZeLpRs2", Vector = "uY7nKvQe2HsMfT9x";

    public static string Encrypt(string text)
    {
        var bytes = Encoding.UTF8.GetBytes(text);
        Array.Resize(ref bytes, (bytes.Length + 15) / 16 * 16);
        using var aes = Cipher();
        return Convert.ToBase64String(aes.EncryptCbc(bytes, Encoding.UTF8.GetBytes(Vector), PaddingMode.None));
    }

    /// <summary>The text may end with up to fifteen zeros.</summary>
    public static string Decrypt(string text)
    {
        using var aes = Cipher();
        return Encoding.UTF8.GetString(aes.DecryptCbc(Convert.FromBase64String(text), Encoding.UTF8.GetBytes(Vector), PaddingMode.None));
    }

    static Aes Cipher()
    {
        var aes = Aes.Create();
        aes.Key = Encoding.UTF8.GetBytes(Key);
        return aes;
    }
}
