namespace Game.Data;

/// <summary>
/// Everything that is known of one account: the player's own, see <see cref="Cache.Me"/>, or one met in a match. Replies and
/// notices write it, screens read it; a list that a reply brings replaces the old one. What is null here has not been
/// asked for yet. Some questions are about the own account whichever cache they are asked on: they read Cache.Me.
/// </summary>
public sealed partial class UserCache
{
    public vt_Account Account = new();
    public vCertificate? recentCertificate;

    /// <summary>A text that the server wants shown on entering, 0 for none, and what fills its places.</summary>
    public int popupMessageId;
    public List<string> popupMessageParam = [];

    /// <summary>The local clock less the server's.</summary>
    public TimeSpan ServerTimeInterval { get => ServerClock.Interval; set => ServerClock.Interval = value; }

    public List<vt_Player> ListPlayer = [];

    /// <summary>The computed strength of the selected character.</summary>
    public c_PlayerStatus PlayerStatus = new();
    public readonly CharacterStatList statList = new();
    public vCharacterDetailInfo? CharacterDetailInfo;

    /// <summary>The page of skills, stats and equipment in use.</summary>
    public int SelectPresetPage;
    public SkillBook? SkillBookInfo;
    public SkillPage SurvivalSkillPage = new() { Skills = [] };
    public vt_PlayerSkill Skill = new();

    /// <summary>None before a character is chosen: choosing one sets the account's last player id.</summary>
    public vt_Player? SelectedPlayer => ListPlayer.First(Account, static (player, account) => player.PlayerId == account?.LastPlayerId);

    public int Attack => Cache.Me.PlayerStatus.CalcAttack;
    public int HP => Cache.Me.PlayerStatus.CalcHealth;
    public int Shield => Cache.Me.PlayerStatus.CalcShield;
    public long TotalCash => Cache.Me.Account.Cash;

    public vt_Player? GetPlayerForType(BodyType bodyType) => ListPlayer.Find(player => player.BodyType == bodyType);

    /// <summary>Takes over what an answer tells of the account and one character. What it leaves out stays as it is.</summary>
    public void Take(vt_Account? account, vt_Player? player = null)
    {
        Account = account ?? Account;
        ListPlayer.Upsert(player, known => known.PlayerId == player!.PlayerId);
    }

    /// <summary>What the selected page has taught; nothing while there is no such page.</summary>
    public List<vt_StatOption> GetSkillToStatOption() =>
        Cache.Me.SkillBookInfo is { Pages: { } pages } book ? pages.ElementAtOrDefault(book.SelectedPage)?.Skills ?? [] : [];

    /// <summary>How much the player holds of a currency. Honour is paid with the guild's coins.</summary>
    public long GetCostToType(ItemSubCategory currency)
    {
        var player = Cache.Me.SelectedPlayer;
        return currency switch
        {
            ItemSubCategory.Goldbar => Cache.Me.Account.Cash,
            ItemSubCategory.Gold => player?.Gold ?? 0,
            ItemSubCategory.GoldenArrow => player?.GoldenArrow ?? 0,
            ItemSubCategory.Honor or ItemSubCategory.GuildCoin => player?.GuildCoin ?? 0,
            ItemSubCategory.FreeCash => player?.FreeMarketPoint ?? 0,
            ItemSubCategory.LuckyBag or ItemSubCategory.EventCoin => player?.EventCoin ?? 0,
            _ => 0,
        };
    }
}
