namespace Game.Lobby;

/// <summary>A giant in the list of raids.</summary>
public sealed class WorldRaidListItem2 : UIScrollListBase
{
    public Picture _monsterIcons;
    public Label Giant, Advised;
    public SceneObject _selectObject, _isLockMonster;

    private WorldRaidReadyForm _worldRaidForm = null!;

    public void SetItemData(l_Raid raid, WorldRaidReadyForm screen, bool selected, bool open)
    {
        (_worldRaidForm, _selectObject.IsActive, _isLockMonster.IsActive) = (screen, selected, !open);
        UIHelper.LoadTexture(_monsterIcons, raid.IconAssetName, WorldRaidReadyForm.Pictures);
        Giant.Text = LocalSwitch.GetLocalRaidMessage(raid.Id).Name;
        Advised.Owner.IsActive = raid.RaidType != WorldRaidReadyForm.Heroic;
        Advised.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.RaidAdvised, raid.RecommandAtt);
    }

    public void ClickEnter() => _worldRaidForm.selectRaid(ListItem!.Index);
}
