namespace Game.Tests;

public sealed class RiderProfileTests : WorldLobbyTest
{
    private static CharDetailInfo Profile => Scenes.First<CharDetailInfo>()!;

    [Fact]
    public void A_new_name_is_paid_once_and_a_bad_one_is_not_sent()
    {
        EnterLobby();
        Open(Player.PlayerId);
        var detail = Profile._CharacterDetail;
        detail.ClickRename();
        detail.RenameRpcCall("x");
        detail.RenameRpcCall("Tamsin");
        Pass(0.5f);
        Assert.Single(Server.CallsOf("Rename"));
        Assert.Equal(("Tamsin", "Tamsin"), (Player.Name, detail.CharName.Text));
        Assert.Equal((900, 900), (Player.Account.Account.Cash, Cache.Me.Account.Cash));
        Assert.Null(Scenes.First<Popup_LabelMessageInput>().OrNull());
    }

    [Fact]
    public void Another_rider_opens_on_the_tab_that_was_asked_for_and_his_figure_is_given_back()
    {
        EnterLobby();
        var other = World.Riders.First(member => member != Player && member.Rider.ArenaWins > 0);
        CharDetailInfo.Open(other.PlayerId, opened: () => Profile.GoToTab(1));
        Pass(1);
        var (figures, wins) = (Profile._CharacterStatistics, other.Rider.ArenaWins);
        Assert.Equal($"{wins:N0}", figures.WinCountLabel.Text);
        var matches = wins + other.Rider.ArenaLosses;
        var all = figures.AllBelow<CharacterStatistics_ListItem>().First();
        Assert.Equal(($"{wins * 100 / matches}%", $"{(matches * 9 + wins) * 100 / (matches * 12)}%"),
            (all.WinRateLabel.Text, all.AccuracyLabel.Text));
        figures.OnClickBowItem(BattleSetup.WeaponOf(other.Rider).SubCategory);
        Assert.Equal(($"{wins / 2}", $"{wins}"), (figures.SeasonWinLabel.Text, figures.AccureLabel.Text));
        Assert.False(Profile._CharacterDetail.Owner.IsActive);

        Profile.OnCharacterDetail();
        var (detail, figure) = (Profile._CharacterDetail, Profile._CharacterDetail.Turntable.model!);
        Assert.Equal((other.Name, false, false), (detail.CharName.Text, detail.RenameButton.IsActive, Profile.SeleceCharObj.IsActive));
        Host.Run(2);
        Host.Drag("Turntable", new(60, 0));
        Pass(1);
        var turned = figure.LocalEuler.Y;
        Pass(1);
        Assert.True(turned != 0 && turned == figure.LocalEuler.Y);

        Root.OnBack();
        Pass(2);
        Assert.Null(ModelManager.I.FindSkeletalModelBy(figure.Owner));
        Assert.True(ModelManager.I.MyCharacter!.SkeletalSceneObject.InScene && Camera.Main!.Transform.Position.X < 10);
    }

    [Fact]
    public void It_waits_for_the_answer_about_the_rider_before()
    {
        Player.Rider.Skills.Add(new() { StatType = StatOption.HealthPer, StatOptionLevel = 3 });
        EnterLobby();
        PacketHolder.I.setPacketSend(PacketHolder._PACKET_TYPE_.CHARACTERDETAILINFO, true);
        Open(Player.PlayerId);
        PacketHolder.I.setPacketSend(PacketHolder._PACKET_TYPE_.CHARACTERDETAILINFO, false);
        Pass(0.5f);
        var (me, detail) = (Cache.Me, Profile._CharacterDetail);
        Assert.Equal(Player.Name, detail.CharName.Text);
        Assert.Equal(($"{me.Attack:N0}", $"{me.Shield:N0}", $"{me.HP:N0}"),
            (detail.CharAttack.Text, detail.CharDefense.Text, detail.CharHealth.Text));
        Assert.Equal($"{UIHelper.getViabilityNum(me.PlayerStatus):#,0.0}", detail.ViabilityLabel.Text);
        Assert.Equal(("Points: 2", "Points: 0", "Points: 4"),
            (detail.ShootingPointLabel.Text, detail.SurvivePointLabel.Text, detail.TechniquePointLabel.Text));
    }

    [Fact]
    public void Figures_add_up_over_weapons_and_shares_are_cut()
    {
        List<BattleStatisticsInfo> all = [Entry(ItemSubCategory.ShortBow, 7, 1), Entry(ItemSubCategory.LongBow, 3, 2)];
        var (both, shortBow) = (WeaponFigures.Of(all, ItemSubCategory.None), WeaponFigures.Of(all, ItemSubCategory.ShortBow));
        Assert.Equal((0.142f, 5, (1, 3)),
            (shortBow.ShareAt(HitPoint.Head), shortBow.ShotsAt(HitPoint.None), shortBow.Against(ItemSubCategory.Crossbow)));
        Assert.Equal((0.3f, 5, (3, 6)), (both.ShareAt(HitPoint.Head), both.ShotsAt(HitPoint.None), both.Against(ItemSubCategory.Crossbow)));
        Assert.Equal(0, WeaponFigures.Of(all, ItemSubCategory.Crossbow).ShareAt(HitPoint.Head));

        static BattleStatisticsInfo Entry(ItemSubCategory kind, int shots, int heads) => new()
        {
            WeaponCategory = kind, AccureArenaBattleInfo = new() { ShotCount = shots }, HeadShot = heads, WeakPointShot = 1,
            Competitions = [new() { WeaponCategory = ItemSubCategory.Crossbow, WinCount = heads, TotalBattleCount = 3 }],
        };
    }

    private void Open(long playerId)
    {
        CharDetailInfo.Open(playerId);
        Pass(1);
    }
}
