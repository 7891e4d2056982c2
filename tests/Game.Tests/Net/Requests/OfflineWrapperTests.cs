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
            var needsBattle = wrapper.Method.DeclaringType!.Name is nameof(BattleRevivalRpcHelper) or nameof(SurvivalBattleRpcHelper)
                || wrapper.Method.Name.StartsWith(nameof(CheatRpcHelper.SendCheatBattle), StringComparison.Ordinal);
            if (needsBattle) Host.Expect("is not offered here");
            wrapper.Send(_ => { });
            Assert.True(Cache.Me is { SelectedPlayerCostume: not null, ListPlayerItem.Count: > 0, SkillBookInfo.Pages.Count: > 0 },
                $"{wrapper}");
        }

        Assert.Same(bow, Cache.Me.WeaponLookup);
    }

    [Fact]
    public void A_notice_that_comes_inside_its_call_can_ask_on_and_no_routine_waits_for_what_has_come()
    {
        PlayerEntry.SignIn();
        Cache.Me.showFirstRecharge = true;
        Rpc.I.authNotiRpcProcessor.EvtOnUINew += _ => CharacterRpcHelper.GetUINew();
        CharacterRpcHelper.GetUINewEx();
        Assert.False(Cache.Me.showFirstRecharge);
        Assert.False(GuildRpcHelper.SyncMyGuildInfo(Cache.SelectedPlayerid).MoveNext());
    }
}
