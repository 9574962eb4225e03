/*
 * Checks moving a game over from another device, with a loopback HTTP listener in the server's
 * place and the game's own start, title and HTTP code in front of it. Start has to run before
 * Move: it brings up the title, points the API address at the listener and leaves Answer waiting
 * in the background. Move sends the request and steps the world until the HTTP component is gone,
 * while Answer keeps the request body in a field. The tests then compare the outcomes, the player
 * data, the dialog texts and the log.
 */
using System.Net;
using System.Text;
using Mossbell.Game;

namespace Mossbell.Tests;

/// <summary>A game that comes from another device, by a server that stands here.</summary>
public class MovingTests : Stage
{
    readonly HttpListener server = new();
    readonly List<string> outcomes = [];
    string request = "";

    PlayerDataManager Start(string answer)
    {
        Resources.Open(Repository.BuiltContent);
        GameStart.Begin();
        for (int steps = 0; steps < 300 && World.Find("UI_Title") is null; steps++) Step();
        TakeErrors();

        // Port 0 lets the system pick a free port. HttpListener needs the number in its prefix, so
        // it is read here and the socket closed before the listener takes the port.
        var port = new System.Net.Sockets.TcpListener(IPAddress.Loopback, 0);
        port.Start();
        ZandelServerAPIBase.AddressEn = $"http://localhost:{((IPEndPoint)port.LocalEndpoint).Port}/zandel/api/";
        port.Stop();
        server.Prefixes.Add(ZandelServerAPIBase.AddressEn);
        server.Start();
        // Not awaited, since the request only comes once Move runs. The task serves a single
        // request.
        _ = Answer(answer);
        return PlayerManager.GetPlayerDataManager()!;
    }

    async Task Answer(string answer)
    {
        var exchange = await server.GetContextAsync();
        request = await new StreamReader(exchange.Request.InputStream).ReadToEndAsync();
        // An empty answer plays a broken server with status 500. Any other text goes out with 200,
        // even when it holds an error object.
        exchange.Response.StatusCode = answer.Length > 0 ? 200 : 500;
        exchange.Response.Close(Encoding.UTF8.GetBytes(answer), false);
    }

    void Move(PlayerDataManager player)
    {
        player.NetworkRequestRelocateToNewApp(() => outcomes.Add("moved"), () => outcomes.Add("failed"), "12", "secret");
        // The HTTP component vanishing marks the end of the exchange. After 500 rounds of 10 ms,
        // some five seconds, the loop gives up and the asserts fail instead of the run hanging.
        for (int i = 0; i < 500 && World.Find("HTTPManager")!.Get<HTTP>() is not null; i++)
        {
            Step();
            Thread.Sleep(10);
        }
    }

    public override void Dispose()
    {
        server.Close();
        base.Dispose();
    }

    [Fact]
    public void The_game_comes_over()
    {
        string game = RecordJson.Write(PlayerDataSave.Serialize(LongGame.Make()));
        var player = Start("""{"ver":"1.0","result":{"game_data":""" + game + ""","last_modify_utime":5}}""");
        Move(player);
        Assert.Equal(["moved"], outcomes);
        Assert.Equal((97, false), (player.GetLevel(), player.IsSendMovingWelcome()));
        // Loading replaces what is in memory, so level 97 afterwards shows that the move also
        // wrote the game to disk.
        Assert.True(player.LoadPlayerData());
        Assert.Equal(97, player.GetLevel());
        Assert.Matches("""^{"ver":"1.0","cmd":"relocate_to_new_app","id":"\w{12}","param":{"os":0,"moving_user_id":"12","moving_token":"secret"}}$""", request);
    }

    [Theory]
    [InlineData("""{"error":{"is_error":true,"code":7}}""", "There was an error connecting to the server.\nError Code: 7", "Retry")]
    [InlineData("""{"error":{"is_error":true,"code":900001}}""", "There was an error connecting to the server.\nError Code: 900001", "Okay")]
    [InlineData("""{"error":{"is_error":true,"code":120102}}""", null, null)]
    [InlineData("""{"error":{"is_error":true},"mainte":{"is_maintenance_mode":true,"description":"Back at noon"}}""", "Back at noon", "Okay")]
    [InlineData("""{"result":{}}""", "There was an error connecting to the server.", "Retry")]
    [InlineData("", "There was an error connecting to the server.", "Retry")]
    public void A_failure_is_told_and_changes_nothing(string answer, string? message, string? button)
    {
        var player = Start(answer);
        Move(player);
        Assert.Equal((1, "Fern"), (player.GetLevel(), player.GetPlayerCharacterName()));
        // A null message in a row means that no error window opens, as for code 120102. Both texts
        // must then be null too.
        Assert.Equal(message is null, UIManager.IsClosed(DefineUI.UI_CALL_DEFINITION.DIALOG_WINDOW_ERROR));
        Assert.Equal((message, button), (World.Find("Text_Dialog")?.Get<Text>()!.Value, World.Find("Text_Center")?.Get<Text>()!.Value));
        // The token given in Move must not end up in the log.
        Assert.DoesNotContain(TakeErrors(), static error => error.Contains("secret"));
    }
}
