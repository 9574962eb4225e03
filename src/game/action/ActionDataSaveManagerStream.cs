using System.Text;
using Mossbell.Engine;

namespace Mossbell.Game;

// A second form of actions, without names: their fields one after the other, as the records declare them, but for some
// that it leaves out. The game has no such files.
public sealed partial class ActionDataSaveManager
{
    /// <exception cref="IOException">When there is no such file, or it ends too early.</exception>
    /// <exception cref="FormatException">When the length of a text makes no sense.</exception>
    public ActionTimeData ActionLoadFuncBinaryStream(string filePath) => ReadStream(File.OpenRead(filePath));

    /// <summary>A resource's camera entries lack their last field: what was written for a file doesn't fit here.</summary>
    public ActionTimeData ActionLoadFuncBinaryStream(TextResource asset) =>
        ReadStream(new MemoryStream(asset.Bytes), nameof(ActionCameraShakeData.isReturnOriginalPosition));

    static ActionTimeData ReadStream(Stream stream, params string[] leftOutOfCamera)
    {
        using var reader = new BinaryReader(stream, Encoding.UTF8);
        var action = new ActionTimeData
        {
            version = reader.ReadInt32(), nationId = reader.ReadInt32(), type = reader.ReadInt32(), modelId = reader.ReadInt32(),
            actionLength = reader.ReadSingle(), time = reader.ReadSingle(), isLoop = reader.ReadBoolean(),
        };
        Action[] adds = [action.animationDataAdd, action.effectDataAdd, action.seDataAdd, action.collisionDataAdd, action.addStatusDataAdd, action.cameraDataAdd, action.timeControllDataAdd, action.uniqueEffectDataAdd];
        foreach (var add in adds) for (int left = reader.ReadInt16(); left > 0; left--) add();

        (action.name, action.animationLength, action.isEndTimeIdentity) = (reader.ReadString(), reader.ReadSingle(), reader.ReadBoolean());
        (action.cancellationTime, action.isCancellationTimeIdentity) = (reader.ReadSingle(), reader.ReadBoolean());
        (action.camAnimPath, action.camAnimId, action.camAnimUse) = (reader.ReadString(), reader.ReadInt16(), reader.ReadBoolean());
        (action.camAnimPlayed, action.camEndTime) = (reader.ReadBoolean(), reader.ReadSingle());

        Read(action.animationData, "ended", "isRandom", "randomGroup", "isRandomPlay");
        Read(action.effectFileData, "ignoreNodeRotate", "index", "ended");
        Read(action.seFileData, "path", "isLoop", "ended");
        Read(action.collisionData, "sePath");
        Read(action.addStatusData, "sePath");
        Read(action.cameraData, leftOutOfCamera);
        Read(action.timeControllData, "frame", "nowFrame");
        Read(action.uniqueEffectData);
        return action;

        void Read<T>(List<T> entries, params string[] leftOut)
        {
            var fields = RecordJson.InOrder(typeof(T)).Where(field => !leftOut.Contains(field.Name)).ToArray();
            foreach (var entry in entries) foreach (var field in fields) field.SetValue(entry, ReadValue(field.FieldType));
        }

        object ReadValue(Type type) => type == typeof(int) ? reader.ReadInt32() : type == typeof(float) ? reader.ReadSingle() : type == typeof(bool) ? reader.ReadBoolean() : reader.ReadString();
    }
}
