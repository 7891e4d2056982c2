using System.Text;

namespace Game.Tests;

public class AddressTests : GameTest
{
    [Fact]
    public void ServersAreConfiguredInOneFile()
    {
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"),
            $$"""{"content":"http://a/patch/","directory":"https://b:1705/","pages":"https://c/","payloadKey":"{{Connection.Key}}"}""");
        Assert.Equal(("http://a/patch/bundle", "https://b:1705/api/ServerInfo", true),
            (AppConfig.GetBundleAddress(), AppConfig.GetZARNCheckURL(), ServerAddresses.I.IsOnline));
        Cache.Me = new();
        Assert.StartsWith("https://c/?game_name=1487842223&user_app_id=7&user_nickname=a%20%26b&",
            AppConfig.GetServiceCenterURL(7, "a &b"));
        Assert.Equal("https://c/policy/game/1010/en/tos_en_black.html", AppConfig.GetTermsURL());
        Assert.Equal($$"""{"bundle_id":"com.qel.orin2.gl.cn","market_type":12,"version":"{{AppConfig.GetBundleVersion()}}"}""",
            Encoding.UTF8.GetString(AppConfig.GetZARNPostData()));
    }

    [Theory]
    [InlineData("{", ", line 1")]
    [InlineData("""{"Live":"a:1"}""", ": payloadKey")]
    [InlineData("""{"Live":"a:1","payloadKey":"secret"}""", ": payloadKey")]
    [InlineData("""{"directory":"https://a/"}""", ": payloadKey")]
    public void ABrokenFileLeavesTheProgramsOwnContent(string servers, string fault)
    {
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), servers);
        Assert.EndsWith("servers.json" + fault, ServerAddresses.I.Fault);
        Assert.StartsWith("file:///", AppConfig.GetBundleInfoAddress());
        Assert.False(ServerAddresses.I.IsOnline);
    }

    [Theory]
    [InlineData("KO", "KO")]
    [InlineData("ZH-HANS", "ZH_CN")]
    [InlineData("UG", "COMMON")]
    [InlineData("ko", "COMMON")]
    public void DeviceLanguagesAreCounted(string device, string code) => Assert.Equal(code, $"{AppConfig.CodeOf(device)}");
}
