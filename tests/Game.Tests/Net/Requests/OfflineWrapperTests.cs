using Game.Tests.Battle;

namespace Game.Tests.Net.Requests;

public sealed class OfflineWrapperTests : WholeContent
{
    /// <summary>The lobby of the program answers inside the call, and the ids that it is asked about are anything.</summary>
    [Fact]
    public void Whatever_is_asked_of_the_saved_account_the_player_keeps_his_rider_and_is_never_taken_for_lost()
    {
        PlayerEntry.SignIn();
        NetworkExceptionPolicyUtil.EvtNetworkExceptionHandler += _ => Assert.Fail("The lobby was taken for lost");
        var bow = Cache.Me.WeaponLookup;
        foreach (var wrapper in Wrapper.All.Where(one => one.Method.DeclaringType != typeof(AuthRpcHelper)))
        {
            wrapper.Send(_ => { });
            Assert.True(Cache.Me is { SelectedPlayerCostume: not null, ListPlayerItem.Count: > 0, SkillBookInfo.Pages.Count: > 0 }, $"{wrapper}");
        }

        Assert.Same(bow, Cache.Me.WeaponLookup);
    }
}
