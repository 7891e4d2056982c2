namespace Game.Tests.Battle.Fights;

/// <summary>What a fallen rider is offered. A stage's fight stands in for the raid.</summary>
public sealed class RevivalTests : FightTest
{
    private static BattleGiveUpPopUp Offer => Scenes.All<BattleGiveUpPopUp>().Single();

    [Fact]
    public void A_discount_is_rounded_half_up_and_each_currency_counts_its_own_revivals()
    {
        SetOut();
        var buff = l_Buff.Find(10026)!;
        var before = (buff.SkillFuncion1, buff.Value1);
        (buff.SkillFuncion1, buff.Value1) = ((int)SkillFunction.RaidReduceRevivalCost, -35);
        Cache.Me.Buffers.Add(new() { BuffId = buff.Id, BuffUntil = ServerClock.Now.AddDays(1), RemainCount = -1 });
        Room.CurRevivalUseCountByGoldCoin = 2;
        Fall();
        (buff.SkillFuncion1, buff.Value1) = before;

        var offer = Offer;
        Label[] prices = [offer.cashOriginalDiscount, offer.cashDiscount, offer.goldOriginalDiscount, offer.goldDiscount];
        Assert.Equal(["10", "7", "1,500", "975"], prices.Select(price => price.Text));
        Assert.Equal((true, false), (offer.cashDiscountRevival.IsActive, offer.cashRevival.IsActive));
        Assert.Equal(UIHelper.GetLocalSwitchUI(UI_MESSAGE.RevivalsLeft, 1), offer.remaincount.Text);

        var panel = BattleUIManager.CreateComponent<UIBattleRevival>(nameof(UIBattleRevival), BattleUIManager.BaseScene.HUD)!;
        panel.SetActive(true);
        Assert.Equal(("1,500", "10"), (panel.goldCoinPrice.Sum.Text, panel.goldBarPrice.Sum.Text));
    }

    [Fact]
    public void A_refused_revival_brings_the_offer_back_and_a_granted_one_does_not()
    {
        TestServer.Start().SignIn();
        SetOut();
        Fall();
        var offer = Offer;
        using var raid = new RaidWithoutCredit();
        Room.MyMatchType = MatchType.PvERaidBoss;
        Rpc.I.CreateBattleRpcs(BattleMode.DType, false);
        Room.MyMatchType = MatchType.PvE;
        NetOrin2.NevlinController.ConnectToBattle("127.0.0.1", raid.Port, 1, static _ => { });
        Serve(() => NetOrin2.NevlinController.BattleConnected, "the raid's server");

        Host.Press("cashRevival");
        Serve(() => OpenBox() is not null, "the refusal");
        Assert.True(offer.IsShow);
        Host.Press("OkButton");
        Host.Run(30);
        Assert.True(OpenBox() is null, "The refusal must lie before the offer");
        Host.Press("GiveUp");
        Host.Run(30);
        Host.Press("Buttons/GiveUp");
        Serve(() => raid.Calls.Count == 2 && !UIManager.I.IsLoadingView(), "the giving up");
        Host.Press("Stay");
        Host.Run(30);
        Host.Press("goldRevival");
        Serve(() => raid.Calls.Count == 3 && !UIManager.I.IsLoadingView(), "the revival");
        Assert.False(offer.IsShow);
        var me = Room.MyPlayerId;
        Assert.Equal([$"RequestRevival {me} GoldBar", $"RequestGiveUp {me}", $"RequestRevival {me} Gold"], raid.Calls);

        void Serve(Func<bool> until, string what)
        {
            Host.Until(() =>
            {
                raid.Serve();
                return until();
            }, what);
            Host.Run(30);
        }
    }

    [Fact]
    public void The_last_count_of_a_fallen_rider_goes_on_unseen_and_ends_with_its_dialog()
    {
        SetOut();
        var (ui, depth) = (BattleUIManager.I, DamageUIRoot.I.cam.Depth);
        ui.showLastGiveupPopup(7.9f);
        var dialog = Scenes.First<BattleRevivalPopUp>()!;
        var label = dialog.gameOverTimeLabel;
        Assert.Equal("7", label.Text);
        dialog.OnHide();
        Host.Until(() => label.Text == "5", "the count");
        Assert.Equal(depth, DamageUIRoot.I.cam.Depth);
        ui.CloseAllGiveUpPopup();
        Host.Run(60);
        Assert.Equal("5", label.Text);
    }

    private void Fall()
    {
        (Cache.Status.modeId, Room.CurRevivalable) = (1, true);
        BattleUIManager.I.GiveUpPopup(true);
        Host.Run(20);
    }

    /// <summary>Grants all but a revival for gold bars.</summary>
    private sealed class RaidWithoutCredit : LoopbackServer
    {
        public List<string> Calls { get; } = [];

        protected override void Hear(Connection connection, Packet packet)
        {
            if (AnswerTo(packet, AnyHandler.Serving(RpcServices.AllOfBattle, Answer)) is { } reply) connection.Send(reply, Answering);
        }

        private object? Answer(Call call)
        {
            if (call.Is("Ping")) return Activator.CreateInstance(call.Method.ReturnType);
            Calls.Add(string.Join(' ', [call.Name, .. call.Values]));
            return call.Values.Contains(RevivalType.GoldBar) ? throw Refusal.Of(ContentsErrorCode.NotEnoughCash) : null;
        }
    }
}
