using System.Text;
using System.Text.Json;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>
/// Reads actions. An action file is the length of a text in bytes, seven bits a byte and the lowest first, and then that
/// text: the fields of an <see cref="ActionTimeData"/> as JSON.
/// </summary>
public sealed partial class ActionDataSaveManager
{
    /// <returns>Null when the text is empty.</returns>
    /// <exception cref="IOException">When the file ends too early.</exception>
    /// <exception cref="JsonException">When the text holds no action.</exception>
    public ActionTimeData? ActionEditorLoadFuncBinary(TextResource asset) => ReadText(new MemoryStream(asset.Bytes));

    /// <inheritdoc cref="ActionEditorLoadFuncBinary(TextResource)"/>
    public ActionTimeData? ActionEditorLoadFuncBinary(string filePath) => ReadText(File.OpenRead(filePath));

    static ActionTimeData? ReadText(Stream stream)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8);
        var text = reader.ReadString();
        return text.Length == 0 ? null : RecordJson.Read<ActionTimeData>(text);
    }

    public static byte[] Write(ActionTimeData action)
    {
        var bytes = new MemoryStream();
        using (var writer = new BinaryWriter(bytes, Encoding.UTF8)) writer.Write(RecordJson.Write(action, isIndented: false));
        return bytes.ToArray();
    }
}
