/*
 * Names the lobby parts that can be closed and the bits of what can be closed in them.
 * ContentsControlInfo keeps one long for each part under its EContentsCtrlType and tests flags
 * against it. A flag therefore has a meaning only together with its part: 2 is ShopBtn under
 * LobbyCtrl but SpecialTabBuy under ShopCtrl.
 */
namespace Rules;

/// <summary>The parts of the lobby that can be closed; each has its own flags below.</summary>
public enum EContentsCtrlType
{
    None = 0, LobbyCtrl = 1, ShopCtrl = 2, CharacterCtrl = 3, SkillCtrl = 4, GuildCtrl = 5, AdventrueCtrl = 6, EventModuleCtrl = 7,
    NationalRankingCtrl = 8, SideBarMenuCtrl = 9,
}

/// <summary>
/// Flags are powers of two, so they add up in one long: ShopBtn and MailBtn closed make 2 + 1024 =
/// 1026. None has no bit and so never tests as closed.
/// </summary>
[Flags]
public enum ELobbyCtrlFlag : long
{
    None = 0, ProfileBtn = 1, ShopBtn = 2, CharacterBtn = 4, SkillBtn = 8, GuildBtn = 16, AdventureBtn = 32,
    EventBtn = 64, NationalRankingBtn = 128, ArenaBtn = 256, ArenaFriendBtn = 512, MailBtn = 1024,
    ArenaInfoBtn = 2048, ArenaRewardBtn = 4096, QuestBtn = 8192, FirendBtn = 16384, RankingInfoBtn = 32768,
    AchievementBtn = 65536, BookBtn = 131072, AttendantBtn = 262144,
}

[Flags]
public enum EShopCtrlFlag : long
{
    None = 0, PackageTabBuy = 1, SpecialTabBuy = 2, GoldTabBuy = 4, GoldbarTabBuy = 8, TimeBoxTabBuy = 16,
    DailyRandomTabReflesh = 32, DailyRandomTabBuy = 64,
}

[Flags]
public enum ECharacterCtrl : long
{
    None = 0, SellItemList = 1, SellItem = 2, SellMaterialItem = 4, InventoryBuy = 8, CharacterPageBuy = 16,
    ItemEnchant = 32, ItemImmediateEnchant = 64, ItemEvolution = 128,
}

[Flags]
public enum ESkillCtrl : long
{
    None = 0, SKillPageBuy = 1, SkillpageSave = 2, SkillPageClear = 4,
}

[Flags]
public enum EGuildCtrl : long
{
    None = 0, GuildJoinReq = 1, GuildSearch = 2, GuildBuild = 4, GuildNoticeUpdate = 8, GuildIntroduceUpdate = 16,
    GuildMemberInvite = 32, GuildFlagChange = 64, GuildDropOut = 128, GuildDetectivate = 256,
    GuildContribution = 512, GuildReName = 1024,
}

[Flags]
public enum EAdventureCtrl : long
{
    None = 0, RaidBtn = 1, RaidNormal = 2, RaidHero = 4, Campaign = 8, Survival = 16,
}
