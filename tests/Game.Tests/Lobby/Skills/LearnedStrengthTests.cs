using System.Globalization;
using Game.Tests.Battle.Fights;

namespace Game.Tests;

public sealed class LearnedStrengthTests : FightTest
{
    [Fact]
    public void What_was_learned_stands_in_the_profile_and_rides_into_the_next_fight()
    {
        SetOut();
        var before = Room.Me!.Ability!.CalcHealth;
        Win();
        GoToLobby();
        var form = (SkillStatForm)Root.ShowFormType(EFormType.SurvivalSkillForm, false)!;
        form.OnTabClick(3);
        form.AllBelow<PassiveSkillListItem>().Single(node => node.StatData!.StatType == StatOption.HealthPer).OnEnchant();
        var promised = SkillDetailPopup.Instance!.SkillValueInfoList[1].value.Text;
        SkillDetailPopup.Instance.Save();
        var inBag = Cache.Me.HP;

        CharDetailInfo.Open(Cache.SelectedPlayerid);
        Host.Run(30);
        var profile = Root.GetActiveForm<CharDetailInfo>()!;
        var shown = int.Parse(profile._CharacterDetail.CharHealth.Text, NumberStyles.Number);
        profile.OnStatInfo();
        Assert.EndsWith($"/ {promised}",
            Scenes.All<CharDetailStatInfoListitem>().Single(row => row.NameLabel.Text == "Health%").StatPerLabel.Text);
        Root.OnBack();
        Host.Run(30);
        Root.AllClearGoLobby();
        Host.Until(() => Root.GetActiveForm<LobbyMainForm>() != null, "the main screen");
        AwaitLobby();

        SetOut();
        Assert.Equal((shown, shown), (inBag, Room.Me!.Ability!.CalcHealth));
        Assert.True(shown > before);
    }
}
