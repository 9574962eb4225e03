/*
 * Holds texts in Japanese and English inside the program, so that network errors and download
 * prompts can be shown without a table. A text is a pair of constants that share the name of an
 * enum member and end in _JP and _EN. When the class is initialised, Collect walks the enum once
 * for each language and finds the constants by reflection, so the names are the only link between
 * the two lists. After that the dictionary decides the language and the enum member the text.
 */
namespace Mossbell.Game;

/// <summary>The texts that are needed before the tables are read, or without them. All others stand in the tables.</summary>
public static class DefineText
{
    /// <summary>
    /// A member needs two public constants of its exact name, with _JP and _EN added. The compiler
    /// doesn't notice a missing one; it shows when the class is initialised. That is why a closing
    /// MAX, as other enums have it, can't stand here without texts. Two members with the same
    /// number would fail too, as the same key can't be added twice.
    /// </summary>
    public enum TEXT_CALL_DEFINITION
    {
        TEXT_DEFAULT_PLAYER_NAME, TEXT_DEFAULT_TOWN_NAME, TEXT_NETWORK_ERROR, TEXT_NETWORK_ERROR_CODE, TEXT_NETWORK_ERROR_TITLE,
        TEXT_NETWORK_ERROR_REBOOT, TEXT_NETWORK_ERROR_QUIT, TEXT_NETWORK_ERROR_TIMEOUT, TEXT_APPLICATION_UPDATE_EXIST,
        TEXT_NETWORK_ERROR_BUNDLE_CHECK, TEXT_NETWORK_ERROR_BUNDLE_DOWNLOAD, TEXT_NETWORK_ERROR_FIND_USER, TEXT_NETWORK_ERROR_FOLLOW_ALREADY,
        TEXT_NETWORK_ERROR_FOLLOW_LIMIT, TEXT_NETWORK_ERROR_FOLLOWER_LIMIT, TEXT_NETWORK_ERROR_UNFOLLOW_ALREADY, TEXT_NETWORK_ERROR_PRESENT_EXPIRED,
        /// <summary>
        /// The value 20 leaves 19 unused after TEXT_NETWORK_ERROR_PRESENT_NOT_EXIST at 18, and the
        /// names that follow count on to TEXT_PROGRESS_LOST at 29. Code that runs through the
        /// numbers has to expect the gap; Enum.GetValues, as used in Collect, passes over it.
        /// </summary>
        TEXT_NETWORK_ERROR_PRESENT_ACCEPTED, TEXT_NETWORK_ERROR_PRESENT_NOT_EXIST, TEXT_DATA_UPDATE_START = 20, TEXT_DATA_UPDATE_EXIST,
        TEXT_LOADING_UI_DOWNLOAD, TEXT_LOADING_UI_NOW_LOADING, TEXT_LOADING_UI_TIPS, TEXT_CONNECTING_UI, TEXT_UI_BUTTON_OK, TEXT_UI_BUTTON_RETRY,
        TEXT_UI_BUTTON_TITLE, TEXT_PROGRESS_LOST,
    }

    /// <summary>
    /// These have to stay public constants: GetField without flags finds only public members, and
    /// GetRawConstantValue doesn't accept a static readonly field. Line breaks are part of the
    /// texts and fall differently in the two languages.
    /// </summary>
    public const string
        TEXT_DEFAULT_PLAYER_NAME_JP = "シダ",
        TEXT_DEFAULT_PLAYER_NAME_EN = "Fern",
        TEXT_DEFAULT_TOWN_NAME_JP = "マイタウン",
        TEXT_DEFAULT_TOWN_NAME_EN = "My Town",
        TEXT_NETWORK_ERROR_JP = "ネットワーク接続エラーが発生しました。",
        TEXT_NETWORK_ERROR_EN = "There was an error connecting to the server.",
        TEXT_NETWORK_ERROR_CODE_JP = "エラーコード：",
        TEXT_NETWORK_ERROR_CODE_EN = "Error Code: ",
        TEXT_NETWORK_ERROR_TITLE_JP = "ネットワーク接続エラーが発生しました。\nタイトル画面へ戻ります。",
        TEXT_NETWORK_ERROR_TITLE_EN = "There was an error connecting to the server.\nReturning to title screen.",
        TEXT_NETWORK_ERROR_REBOOT_JP = "ネットワーク接続エラーが発生しました。\nアプリを再起動してください。",
        TEXT_NETWORK_ERROR_REBOOT_EN = "There was an error connecting to the server.\nPlease restart the game.",
        TEXT_NETWORK_ERROR_QUIT_JP = "ネットワーク接続エラーが発生しました。\nアプリを終了します。",
        TEXT_NETWORK_ERROR_QUIT_EN = "There was an error connecting to the server.\nQuitting game.",
        TEXT_NETWORK_ERROR_TIMEOUT_JP = "ネットワーク接続がタイムアウトしました。",
        TEXT_NETWORK_ERROR_TIMEOUT_EN = "The connection to the server timed out.",
        TEXT_APPLICATION_UPDATE_EXIST_JP = "アプリの更新があります。\nストアからアップデートしてください。",
        TEXT_APPLICATION_UPDATE_EXIST_EN = "Please update to the latest version\nof the game.",
        TEXT_NETWORK_ERROR_BUNDLE_CHECK_JP = "接続エラーが発生しました。\nネットワークの通信環境をお確かめの上、\nアプリを再起動してください。",
        TEXT_NETWORK_ERROR_BUNDLE_CHECK_EN = "There was a connection error.\nPlease make sure your connection is working\nand restart the game.",
        TEXT_NETWORK_ERROR_BUNDLE_DOWNLOAD_JP = "ダウンロード時にエラーが発生しました。\nネットワークの通信環境をお確かめの上、\nアプリを再起動してください。",
        TEXT_NETWORK_ERROR_BUNDLE_DOWNLOAD_EN = "There was an error while downloading.\nPlease make sure your connection is working\nand restart the game.",
        TEXT_NETWORK_ERROR_FIND_USER_JP = "ユーザーが見つかりませんでした。",
        TEXT_NETWORK_ERROR_FIND_USER_EN = "Could not find user.",
        TEXT_NETWORK_ERROR_FOLLOW_ALREADY_JP = "既にフォロー済みのユーザーです。",
        TEXT_NETWORK_ERROR_FOLLOW_ALREADY_EN = "You already follow this user.",
        TEXT_NETWORK_ERROR_FOLLOW_LIMIT_JP = "フォローできる数の上限に達しています。",
        TEXT_NETWORK_ERROR_FOLLOW_LIMIT_EN = "You have already reached your follow limit.\nIn order to follow new people you must\nunfollow others first.",
        TEXT_NETWORK_ERROR_FOLLOWER_LIMIT_JP = "対象ユーザーのフォロワー数が\n上限に達しています。",
        TEXT_NETWORK_ERROR_FOLLOWER_LIMIT_EN = "This user has already\nreached their follower limit.",
        TEXT_NETWORK_ERROR_UNFOLLOW_ALREADY_JP = "既にフォローが外れているユーザーです。",
        TEXT_NETWORK_ERROR_UNFOLLOW_ALREADY_EN = "You have already unfollowed this user.",
        TEXT_NETWORK_ERROR_PRESENT_EXPIRED_JP = "受け取り期限の過ぎたプレゼントです。",
        TEXT_NETWORK_ERROR_PRESENT_EXPIRED_EN = "This gift has expired.",
        TEXT_NETWORK_ERROR_PRESENT_ACCEPTED_JP = "既に受け取り済みのプレゼントです。",
        TEXT_NETWORK_ERROR_PRESENT_ACCEPTED_EN = "You have already accepted this gift.",
        TEXT_NETWORK_ERROR_PRESENT_NOT_EXIST_JP = "存在しないプレゼントです。",
        TEXT_NETWORK_ERROR_PRESENT_NOT_EXIST_EN = "This gift does not exist.",
        TEXT_DATA_UPDATE_START_JP = "更新データのダウンロードを開始します。",
        TEXT_DATA_UPDATE_START_EN = "Looks like you need to download a data\nupdate before you can begin.\nPress the button to download now!",
        TEXT_DATA_UPDATE_EXIST_JP = "更新データが存在します。\nアプリを再起動してください。",
        TEXT_DATA_UPDATE_EXIST_EN = "An update must be downloaded before you can\ncontinue playing.The app will now close.\nPlease open it again to download the update.",
        TEXT_LOADING_UI_DOWNLOAD_JP = "DOWNLOAD",
        TEXT_LOADING_UI_DOWNLOAD_EN = "Downloading...",
        TEXT_LOADING_UI_NOW_LOADING_JP = "Now Loading",
        TEXT_LOADING_UI_NOW_LOADING_EN = "Now Loading...",
        TEXT_LOADING_UI_TIPS_JP = "Tips",
        TEXT_LOADING_UI_TIPS_EN = "Tip!",
        TEXT_CONNECTING_UI_JP = "Connecting…",
        TEXT_CONNECTING_UI_EN = "Connecting...",
        TEXT_UI_BUTTON_OK_JP = "OK",
        TEXT_UI_BUTTON_OK_EN = "Okay",
        TEXT_UI_BUTTON_RETRY_JP = "リトライ",
        TEXT_UI_BUTTON_RETRY_EN = "Retry",
        TEXT_UI_BUTTON_TITLE_JP = "タイトルへ",
        TEXT_UI_BUTTON_TITLE_EN = "Return to Title",
        TEXT_PROGRESS_LOST_JP = "最新のセーブデータを読み込めませんでした。\n進行状況の一部が失われています。",
        TEXT_PROGRESS_LOST_EN = "Your latest save could not be read.\nSome of your progress is lost.";

    /// <summary>
    /// Both are filled together when the class is initialised. Using a constant alone doesn't start
    /// that, since the compiler copies its value to the place of use. The readonly protects the
    /// references only, so an entry changed in one place is changed for all readers.
    /// </summary>
    public static readonly Dictionary<TEXT_CALL_DEFINITION, string> DICTIONARY_TEXT_JP = Collect("_JP"), DICTIONARY_TEXT_EN = Collect("_EN");

    /// <summary>
    /// Joins a member's name and the ending to the name of a constant: TEXT_UI_BUTTON_OK with _EN
    /// gives TEXT_UI_BUTTON_OK_EN, whose value Okay is stored under the member. If there is no such
    /// constant, GetField returns null and the call on it throws, which leaves neither dictionary
    /// usable.
    /// </summary>
    static Dictionary<TEXT_CALL_DEFINITION, string> Collect(string ending) =>
        Enum.GetValues<TEXT_CALL_DEFINITION>().ToDictionary(static key => key, key => (string)typeof(DefineText).GetField(key + ending)!.GetRawConstantValue()!);
}
