/*
 * Opens the reward popups with fixed rewards and empty callbacks. The star sheets share one Open
 * and differ in the State they pass on; the pass and choice sheets fill their popups in Ask.
 */
namespace Journeys;

public class StarRewardSheet : ScreenSheet<RewardReceivePopup>
{
    protected virtual int State => 2;

    public override IEnumerator Open()
    {
        Root.ShowFormType(EFormType.RewardReceivePopup, true);
        Shown.SetPVEStarData(State, 1, RewardText.List("2#12500;1302#1;13013#1"), _ => { });
        yield break;
    }
}

public sealed class StarRewardAheadSheet : StarRewardSheet
{
    protected override int State => 0;
}

public sealed class StarRewardTakenSheet : StarRewardSheet
{
    protected override int State => 1;
}

/// <summary>The last of a round, and more than the window holds.</summary>
public sealed class PassRewardsTakenSheet : PromptSheet<RewardReceivePopup>
{
    protected override void Ask()
    {
        Root.ShowFormType(EFormType.RewardReceivePopup, true);
        // Each entry is an item id and an amount, split by #, and entries are parted by
        // semicolons; nine of them overfill the window.
        Shown.SetPassReceiveData(RewardText.List("1#50;2#3000;21023#1;532#5;1064#1;15002#2;18003#1;20007#10;503#3"), _ => { }, isLast: true);
    }
}

public sealed class GiftOfChoiceSheet : DialogSheet<RewardOptionalPopup>
{
    protected override void Ask()
    {
        Made().SetSelectItemData(1, 15102, null);
        // Picks the second choice, which exists once the call above has filled the popup.
        Shown.AllBelow<RewardReceiveItem>().ElementAt(1).ClickRewardItem();
    }
}
