namespace Game.Lobby;

/// <summary>What is told of the chosen raid.</summary>
public sealed partial class WorldRaidReadyForm
{
    public const string Pictures = SystemResourcePath.StageUIAssetBundle;

    public Picture _raidMonsterImg;
    public Label _raidMonsterName, _raidMonsterTime, Scenario, TimeLimit, Gold, Experience, _useArrow, _raidLockText1, _raidLockText2;
    public RecommendValue Strength;
    public UIDraggablePanel2 _RewardScrollView;
    /// <summary>The lock stands in the place of the buttons.</summary>
    public SceneObject _BattleStart, _uiPartyRaid, _raidLockObject;

    private void InitRoomInfo(l_Raid raid)
    {
        (_raidMonsterName.Text, Scenario.Text) = LocalSwitch.GetLocalRaidMessage(raid.Id);
        UIHelper.LoadTexture(_raidMonsterImg, raid.AssetName, Pictures);
        TimeLimit.Text = UIManager.I.SetMSTimeSpen(0, raid.TotalTime, UI_MESSAGE.SurvivalCommonTimeCount);
        (Gold.Text, Experience.Text, _useArrow.Text) = ($"{raid.Gold:#,0}", $"{raid.Exp:#,0}", $"{raid.NeedGoldenArrow}");
        Strength.Show(raid.RecommandAtt, raid.RecommandHp + raid.RecommandVigor, _nMode != Heroic);
        var chests = l_ItemGroup.List.Where(row => row.RewardGroup == raid.RewardRank1).Select(row => l_Item.Find(row.ItemID))
            .OfType<l_Item>().Distinct().OrderBy(item => item.Rank).ThenBy(item => item.Id).ToList();
        _RewardScrollView.Fill<ArenaChest>(chests.Count, (chest, i) => chest.SetTexture(chests[i], true));
        onSelectRaidMonster(raid);
    }

    private void onSelectRaidMonster(l_Raid raid)
    {
        var isOpen = IsOpen(_nSelectIndex);
        _raidLockObject.IsActive = !isOpen || HasRunOut;
        _BattleStart.IsActive = !_raidLockObject.IsActive;
        _raidMonsterTime.Owner.IsActive = isOpen && (HasRunOut || BossOf(raid) is { Count: 0 });
        _raidLockText1.Text = UIHelper.GetLocalSwitchUI(isOpen ? UI_MESSAGE.RaidGiantLeft : UI_MESSAGE.RaidLocked);
        _raidLockText2.Text = isOpen ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.RaidGiantsCome)
            : UIHelper.GetLocalSwitchUI(UI_MESSAGE.RaidOpensAt, ArenaShowUtil.GetArenaName(_nSelectIndex + 1));
    }
}
