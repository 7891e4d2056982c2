namespace Game.Ui;

using static PVPDetailResultLog;
using static PVPDetailResultLog.BattleDetailCategory;

/// <summary>One category of a duel, between the bars of the two riders: above what it came to, below how often.</summary>
public sealed class PVPDetailResultListItem : UIScrollListBase
{
    /// <summary>By category; signs of the atlas for the shots, from the skill arrows on the pictures of the skills.</summary>
    private static readonly string[] Pictures =
    [
        "icon_target", "item_helmet", "skill_focus", "item_chest", "item_mount", "item_saddle", "Skill_Fire", "Skill_Ice", "Skill_Poison",
        "Skill_Lightning", "Skill_ArrowRain", "Skill_Dumpling", "Skill_RiceBall", "Skill_Spur", "Skill_Decoy", "Buff_Aim", "Skill_Shield",
    ];

    public Label NameLabel;
    public Sprite IconSpr;
    public GameUITexture IconTex;
    public Bars Mine = new(), Enemy = new();

    public void SetData(UserDetailResultInfo info, int maxDamage, int maxHealth, int maxShield)
    {
        var category = info.Category;
        NameLabel.Text = UIHelper.GetLocalSwitchUI(
            category == Shield ? UI_MESSAGE.BattleResultDetail_17 : UI_MESSAGE.BattleResultDetail_1 + (int)category);
        (IconSpr.Owner.IsActive, IconTex.Owner.IsActive) = (category < FireArrow, category >= FireArrow);
        if (category < FireArrow) IconSpr.Picture = Pictures[(int)category];
        else UIHelper.ShowImage(IconTex, Pictures[(int)category]);
        var most = category switch { <= ArrowRain => maxDamage, Dumpling => maxHealth, Rice => maxShield, _ => 0 };
        Mine.Show(category, info.MyInfo, most);
        Enemy.Show(category, info.EnemyInfo, most);
    }

    [Filled]
    public sealed class Bars
    {
        public Slider Top = null!, Bottom = null!;
        public Label TopLabel = null!, BottomLabel = null!;

        public void Show(BattleDetailCategory category, DetailResultlInfo side, int most)
        {
            Top.Owner.IsActive = category is not (Whip or Decoy or NoGroggy);
            Fill(Top, UIHelper.Ratio(side.NValue, 0, most), category <= ArrowRain ? "bar_gold" : "bar_green");
            Fill(Bottom, side.Ratio, category < ArrowRain ? "bar_red" : "bar_blue");
            TopLabel.Text = $"{side.NValue}";
            BottomLabel.Text = category < ArrowRain
                ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.BattleResultDetail_GraphRatio,
                    $"{side.Ratio * 100:00.0}", side.Count, side.TotalCount)
                : UIHelper.GetLocalSwitchUI(UI_MESSAGE.BattleResultDetail_GraphCount, side.Count);
        }

        private static void Fill(Slider bar, float share, string picture) =>
            (bar.Value, ((Sprite)bar.Foreground!).Picture) = (share, picture);
    }
}
