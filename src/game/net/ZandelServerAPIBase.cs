/*
 * Wraps a command's parameters in a request envelope, posts it as JSON and sorts the answer into
 * callbacks. A subclass calls POST with its command name and types; HTTP carries the text and Hear
 * unpacks what returns. Transport failures and unreadable JSON both end in
 * unintended_error_callback, while errors that the server itself reports go to error_callback.
 */
using System.Text.Json;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>A command to a game server. Exactly one of the callbacks follows.</summary>
public abstract class ZandelServerAPIBase
{
    const string IdLetters = "0123456789abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

    /// <summary>The servers of the Japanese and of the English game; this edition has neither.</summary>
    public static string AddressJp = "", AddressEn = "";

    /// <summary>
    /// These callbacks are read only when the outcome is known, and a null one lets that outcome
    /// pass in silence.
    /// </summary>
    public Action<ZandelProtocolV1ResponseError>? error_callback;
    /// <summary>The exchange itself failed.</summary>
    public Action<Exception>? unintended_error_callback;
    public Action? timeout_callback;
    public Action<ZandelProtocolV1ResponseMaintenance>? maintenance_callback;

    /// <summary>
    /// Any language but EN gets AddressJp. The choice is made anew for each command, so a change of
    /// language counts from the next one.
    /// </summary>
    public static string get_api_url() => GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN ? AddressEn : AddressJp;

    /// <summary>What is sent and answered may hold tokens, so neither is ever logged.</summary>
    protected void POST<TParam, TResult>(string command, TParam param, Action<TResult> done) where TResult : new()
    {
        var request = new ZandelProtocolV1Request<TParam> { cmd = command, id = create_id(), param = param };
        HTTP.Begin().POST(get_api_url(), RecordJson.Write(request, isIndented: false),
            [("X-Zandel-Client-Version", UserInfoManager.get_app_version()), ("X-Zandel-Client-OSType", "0")],
            answer => Hear(answer, done), error => unintended_error_callback?.Invoke(error), () => timeout_callback?.Invoke());
    }

    /// <summary>
    /// Twelve characters: the frame number in four hex digits, wrapping at 65536, then eight random
    /// letters or digits. Frame 65537 gives 0001 as the first part.
    /// </summary>
    static string create_id() => $"{Clock.Frame % 65536:x4}{string.Concat(Enumerable.Range(0, 8).Select(static _ => IdLetters[Chance.Int(0, IdLetters.Length)]))}";

    void Hear<TResult>(string answer, Action<TResult> done) where TResult : new()
    {
        ZandelProtocolV1Response<TResult> response;
        // The JSON text null is read as a blank response, whose flags are both false, so it
        // reaches done with a default result.
        try { response = RecordJson.Read<ZandelProtocolV1Response<TResult>>(answer) ?? new(); }
        catch (JsonException e)
        {
            unintended_error_callback?.Invoke(e);
            return;
        }
        // Maintenance is tested first: an answer that has both flags set calls only
        // maintenance_callback.
        if (response.mainte.is_maintenance_mode) maintenance_callback?.Invoke(response.mainte);
        else if (response.error.is_error) error_callback?.Invoke(response.error);
        else done(response.result);
    }
}

public sealed class ZandelProtocolV1Request<TParam>
{
    public string ver = "1.0", cmd = "", id = "";
    public TParam param = default!;
}

public sealed class ZandelProtocolV1Response<TResult> where TResult : new()
{
    public string ver = "", id = "", cmd = "";
    public ZandelProtocolV1ResponseError error = new();
    public ZandelProtocolV1ResponseMaintenance mainte = new();
    public TResult result = new();
}

public sealed class ZandelProtocolV1ResponseError
{
    public bool is_error;
    public int code;
    public string name = "", info = "";
}

public sealed class ZandelProtocolV1ResponseMaintenance
{
    public bool is_maintenance_mode, is_closed_service;
    /// <summary>For the player, with a page to read more.</summary>
    public string description = "", url = "";
    public bool is_handover_period;
    public ulong begin_handover_period_utime, end_handover_period_utime;
}
