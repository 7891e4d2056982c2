namespace Rules;

public sealed partial class vt_Account
{
    public static vt_Account CreateAccount(long accountId) => new()
    {
        AccountId = accountId,
        LastPlayerId = 1,
        Language = "",
        Location = "",
        CreateDt = Clock.Local,
        LastLoginDt = Clock.Local,
        Cash = l_SystemVariable.GetData<int>(SystemVariable.GiveGoldbar),
    };
}
