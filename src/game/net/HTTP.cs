/*
 * Posts text to a server without holding up the game. Begin adds a fresh component to the shared
 * HTTPManager object; POST then starts Send as a task, with a routine that watches it. The
 * callbacks run in that routine, not on the thread that finished the request.
 */
using System.Collections;
using System.Net.Http;
using System.Text;
using Mossbell.Engine;

namespace Mossbell.Game;

/// <summary>One exchange with a game server. Its outcome is told in a later step, and then it is gone.</summary>
public sealed class HTTP : Component
{
    static readonly HttpClient client = new() { Timeout = TimeSpan.FromSeconds(15) };

    public static HTTP Begin() => (World.Find("HTTPManager") ?? new SceneObject("HTTPManager")).Add<HTTP>();

    public void POST(string url, string post_data, IEnumerable<(string Name, string Value)> headers, Action<string> success, Action<Exception> error, Action timeout) =>
        StartRoutine(WaitForPostRequest(Send(url, post_data, headers), success, error, timeout));

    /// <summary>
    /// Being async, it keeps even a malformed header's exception in the task, so the caller hears
    /// of it through error.
    /// </summary>
    static async Task<string> Send(string url, string body, IEnumerable<(string Name, string Value)> headers)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, url) { Content = new StringContent(body, Encoding.UTF8, "text/plain") };
        foreach (var (name, value) in headers) request.Headers.Add(name, value);
        using var answer = await client.SendAsync(request).ConfigureAwait(false);
        return await answer.EnsureSuccessStatusCode().Content.ReadAsStringAsync().ConfigureAwait(false);
    }

    IEnumerator WaitForPostRequest(Task<string> answer, Action<string> success, Action<Exception> error, Action timeout)
    {
        while (!answer.IsCompleted) yield return null;
        // HttpClient reports its 15 second limit as a cancellation, so this test must come before
        // the one for exceptions, which are null on a cancelled task.
        if (answer.IsCanceled) timeout();
        else if (answer.Exception is { } failure) error(failure.GetBaseException());
        else success(answer.Result);
        Destroy();
    }
}
