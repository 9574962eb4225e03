/*
 * Writes the player's data to disk and reads it back. Saving turns mPlayerData into a
 * PlayerDataSave, then JSON, then encrypted text, and hands the bytes to a SafeFile that knows a
 * main and a backup path. Loading gives SafeFile the method Understand, which undoes those steps
 * and answers null for content it can't use. Only after a successful read is mPlayerData replaced
 * and the user's identity copied to UserInfoManager.
 */
using System.Collections;
using System.Text.Json;
using Mossbell.Engine;

namespace Mossbell.Game;

public sealed partial class PlayerDataManager
{
    const string FileName = "Ruroz_Avi_vuv_Eduzozu_New.json", BackupName = "Ruroz_Avi_vuv_Eduzozu_New_2.json";

    public static Disk Disk = new();

    /// <summary>
    /// Takes the Disk that is set when the manager is constructed. Assigning another one to the
    /// static field afterwards doesn't reach this SafeFile.
    /// </summary>
    readonly SafeFile file = new(Path.Combine(Device.Current.DataFolder, FileName), Path.Combine(Device.Current.DataFolder, BackupName), Disk);

    /// <summary>The last save couldn't be read, and the player doesn't know yet.</summary>
    public bool IsProgressLost { get; set; }

    /// <summary>Set while the player furnishes a room: they may still discard it, which loads the last save.</summary>
    public bool IsRoomEdited { get; set; }

    /// <summary>
    /// Disk and permission errors are logged and not passed on, so a caller can't tell from the
    /// return that saving failed.
    /// </summary>
    public void SavePlayerData()
    {
        try
        {
            using var content = new MemoryStream();
            // BinaryWriter puts the length before the text, which ReadString in Understand depends
            // on.
            new BinaryWriter(content).Write(Crypt.Encrypt(RecordJson.Write(PlayerDataSave.Serialize(mPlayerData))));
            file.Write(content.ToArray());
            SystemLog.OutputLogMessage("セーブ完了.");
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException) { SystemLog.OutputLogError($"セーブ失敗. {e.Message}"); }
    }

    /// <summary>
    /// Yields once first, so the save runs when the routine is resumed and not at the call that
    /// starts it.
    /// </summary>
    IEnumerator SavePlayerDataRoutine()
    {
        yield return null;
        SavePlayerData();
    }

    protected override void OnClose()
    {
        // Saving during furnishing would overwrite the very save that discarding the changes loads
        // again.
        if (CheckPlayerData() && SceneStateManager.GetSceneLevel() >= DefineScene.SCENE.TITLE && !IsRoomEdited) SavePlayerData();
    }

    /// <summary>Takes the newest save that can be read. False when there is none; then nothing changes.</summary>
    public bool LoadPlayerData()
    {
        try
        {
            var saved = file.Read(Understand);
            IsProgressLost = file.IsLost;
            if (saved is null)
            {
                if (IsProgressLost) SystemLog.OutputLogError("ロード失敗.");
                return false;
            }
            mPlayerData = saved;
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            SystemLog.OutputLogError($"ロード失敗. {e.Message}");
            return false;
        }
        IdentifyUser();
        return true;
    }

    /// <summary>
    /// Null means unreadable, whether decryption, parsing or conversion failed.
    /// </summary>
    PlayerData? Understand(byte[] content)
    {
        try
        {
            if (Crypt.Decrypt(new BinaryReader(new MemoryStream(content)).ReadString()) is not { } text) return null;
            bool isNewer = false;
            // The callback sets isNewer while reading, so the flag means something only after this
            // call.
            var saved = RecordJson.Read<PlayerDataSave>(text, _ => isNewer = true)?.DeSerialize();
            if (isNewer && saved is not null) file.KeepCopy(content, "newer"); // another version knows more than this one saves
            return saved;
        }
        catch (Exception e) when (e is IOException or FormatException or JsonException or InvalidDataException or ArgumentException) { return null; }
    }

    void IdentifyUser()
    {
        var user = UserInfoManager.Instance;
        user.user_id = (uint)mPlayerData.mUserId;
        user.user_token = mPlayerData.mUserToken;
        user.client_token = mPlayerData.mClientToken;
        user.auth_token = "";
        user.expire_auth_token = mPlayerData.mExpireAuthToken;
        user.user_item_last_modify_id = "";
        user.user_item_last_modify_utime = 0;
        user.user_play_field_stage_id = mPlayerData.mUserPlayFieldStageId;
    }
}
