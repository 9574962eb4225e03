/*
 * Keeps the player's state on disk as encrypted JSON, in a current file and a backup of the one
 * before. Saving goes through PlayerDataSave.Serialize, loading through Read and DeSerialize.
 * Loading tries the current file first and turns to the backup only when that is missing or
 * unreadable.
 */
using System.Text.Json;
using Mossbell.Engine;

namespace Mossbell.Game;

public sealed partial class PlayerDataManager
{
    const string FileName = "Ruroz_Avi_vuv_Eduzozu_New.json", BackupName = "Ruroz_Avi_vuv_Eduzozu_New_2.json";

    static string PathOf(string name) => Path.Combine(Device.Current.DataFolder, name);

    /// <summary>
    /// Failures of the disk are logged and not passed on, so callers don't learn of them.
    /// </summary>
    public void SavePlayerData()
    {
        string file = PathOf(FileName), fresh = file + ".new";
        try
        {
            // The writer must be closed before the file is moved. If writing fails, both older
            // files are still untouched.
            using (var writer = new BinaryWriter(File.Create(fresh))) writer.Write(Crypt.Encrypt(RecordJson.Write(PlayerDataSave.Serialize(mPlayerData))));
            // On the first save there is nothing to back up. Between the two moves only the backup
            // exists, and loading finds it.
            if (File.Exists(file)) File.Move(file, PathOf(BackupName), true);
            File.Move(fresh, file, true);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { SystemLog.OutputLogError($"セーブ失敗. {e.Message}"); }
    }

    /// <summary>Takes the newest save that can be read. One that can't is put aside, so that nothing writes over it.</summary>
    public bool LoadPlayerData()
    {
        foreach (var name in (ReadOnlySpan<string>)[FileName, BackupName])
        {
            var file = PathOf(name);
            if (!File.Exists(file)) continue;
            if (Read(file) is { } saved)
            {
                mPlayerData = saved;
                return true;
            }
            var aside = $"{file}.unreadable-{DateTime.Now:yyyyMMddHHmmss}";
            SystemLog.OutputLogError($"ロード失敗. The file is kept as {aside}");
            File.Move(file, aside, true);
        }
        return false;
    }

    static PlayerData? Read(string file)
    {
        try
        {
            using var reader = new BinaryReader(File.OpenRead(file));
            return RecordJson.Read<PlayerDataSave>(Crypt.Decrypt(reader.ReadString()))?.DeSerialize();
        }
        catch (Exception e) when (e is IOException or FormatException or JsonException or InvalidDataException or ArgumentException or System.Security.Cryptography.CryptographicException) { return null; }
    }
}
