namespace Game.Lobby;

/// <summary>The box, the single cards, and all of them.</summary>
public sealed partial class ShopGatchyaPopup
{
    private const int FirstRow = 5;

    /// <summary>The press that turned the last card must not close the dialog too.</summary>
    private const float SecondsToLook = 0.5f;

    /// <summary>For what fits into one row, and for more.</summary>
    public ShopEffectContents SingleResult, ManyResult;
    public CardEffectInfo CardEffect;
    public SceneObject FxPrefabs;

    private ShopGachaCutSceen? ManyCutScene;
    private int _CardIndex;

    private ShopEffectContents ResultInfo => _ResultList.Count <= FirstRow ? SingleResult : ManyResult;

    public void OnSkip()
    {
        if (ResultInfo.Parent.IsActive) return;
        ShowAll();
        CallLater(ShowEndButtons, SecondsToLook);
    }

    private void PlayCutScene(int boxItemId)
    {
        if (ManyCutScene == null)
        {
            ManyCutScene = SceneObjectAllocator.Allocate(FxPrefabs, rootMain!.UICam!.Transform)!.Require<ShopGachaCutSceen>();
            UIManager.InitializeTransform(ManyCutScene.Transform);
        }
        ManyCutScene.SetBox(boxItemId);
        ManyCutScene.Play(CanPlayAnim(Type) ? OnNext : OnSkip);
    }

    private void OnNext()
    {
        if (_CardIndex >= _ResultList.Count)
        {
            // Alone, it was seen already.
            if (_ResultList.Count == 1 && _ReTryProductData is null && !CardEffect.animation.IsPlaying) OnClose();
            else OnSkip();
            return;
        }
        CardEffect.Turn(_ResultList[_CardIndex++]);
        if (TutorialManager.I.IsPlaying) SkipBtnObj.IsActive = false;
        CardEffect.nextLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.BoxOneOfAll, _CardIndex, _ResultList.Count);
    }

    private void ShowAll()
    {
        if (ManyCutScene) ManyCutScene.Owner.IsActive = false;
        CardEffect.animation.Owner.IsActive = SkipBtnObj.IsActive = false;
        ResultInfo.Parent.IsActive = true;
        Lay(ResultInfo.CardScroll01, [.. _ResultList.Take(FirstRow)]);
        if (ResultInfo.CardScroll02) Lay(ResultInfo.CardScroll02, [.. _ResultList.Skip(FirstRow)]);
        UISoundPlayer.PlayRewardSound();

        static void Lay(UIDraggablePanel2 list, List<vt_PlayerItem> items)
        {
            list.Fill<ShopGatchyaListItem>(items.Count, (row, i) => row.SetData(items[i]));
            list.CenterSetting();
        }
    }

    [Filled]
    public sealed class ShopEffectContents
    {
        public SceneObject Parent;
        public UIDraggablePanel2 CardScroll01;
        public UIDraggablePanel2? CardScroll02;
    }

    /// <summary>The one card that is turned in the middle of the window.</summary>
    [Filled]
    public sealed class CardEffectInfo
    {
        /// <summary>A clip for an ordinary thing, and one that keeps the player waiting for a special one.</summary>
        private const string Plain = "CardTurns", Special = "CardTurnsSlowly";

        public AnimationWrapper animation;
        public CardSlot pos;
        /// <summary>The light behind a special thing, and behind any other that boxes hold.</summary>
        public SceneObject redFx, whiteFx;
        /// <summary>Takes the colour of the thing's rank.</summary>
        public Widget Halo;
        public Label nextLabel;

        public void Turn(vt_PlayerItem item)
        {
            var group = CardEffectHelper.GetItemGroup(item.ItemId);
            var isSpecial = group?.Effect == l_SystemVariable.GetData<int>("ItemGroupEffect_Special");
            animation.Owner.Restart();
            (redFx.IsActive, whiteFx.IsActive) = (isSpecial, group is not null && !isSpecial);
            Halo.Colour = Palette.Rank(item.Item.Rank);
            CardEffectHelper.CreateEffect(item.ItemId, pos.Show(item).GetEffectTrans());
            animation.Play(isSpecial ? Special : Plain);
        }
    }
}
