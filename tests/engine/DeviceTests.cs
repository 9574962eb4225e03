/*
 * Checks what the engine does with input it can't use, both links to open and resource files to
 * load: it turns them down with an error in the log instead of an exception. Each test counts the
 * errors, because too many matter as much as none.
 */
namespace Mossbell.Tests;

public class DeviceTests : Stage
{
    [Theory]
    [InlineData("https://example.org/a?b=c", true)]
    [InlineData("http://example.org/", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("calc.exe", false)]
    [InlineData("", false)]
    [InlineData(null, false)]
    public void Only_web_addresses_are_opened(string? address, bool opens)
    {
        Device.OpenLink(address);
        Assert.Equal(opens ? [address!] : [], Machine.OpenedLinks);
        // An address that is turned down leaves one error, but null and empty text are passed over
        // silently.
        Assert.Equal(!opens && !string.IsNullOrEmpty(address) ? 1 : 0, TakeErrors().Count);
    }

    [Fact]
    public void A_missing_or_damaged_resource_is_told_once_and_counts_as_none()
    {
        var folder = Directory.CreateTempSubdirectory("mossbell-");
        File.WriteAllText(Path.Combine(folder.FullName, "Broken.sheet"), "nonsense");
        File.WriteAllText(Path.Combine(folder.FullName, "Half.mesh"), "MMS1");
        File.WriteAllText(Path.Combine(folder.FullName, "Wrong.template"), "A | nothing");
        Resources.Open(folder.FullName);
        // Eight loads all give null, yet only three errors come of them, so a repeated load
        // doesn't report again.
        for (int i = 0; i < 2; i++)
            foreach (var name in (string[])["Broken", "Half", "Wrong", "Missing"]) Assert.Null(Resources.Load(name));
        Assert.Equal(3, TakeErrors().Count);
        folder.Delete(true);
    }
}
