namespace Game.Lobby;

/// <summary>Like <see cref="Replies"/>, for what a member asks: when he has lost his place or his guild, the screen begins anew.</summary>
public static class GuildReplies
{
    public static Action<Exception?> ThenAsMember(this Component screen, Action next, Action? failed = null) => failure =>
    {
        if (failure is Orin2Exception { ErrorCode: ContentsErrorCode.GuildReentryRequired or ContentsErrorCode.GuildNotFound } refusal)
            GuildForm.ShowErrorPopup(refusal, GuildForm.Reenter);
        else screen.Then(next, failed)(failure);
    };

    public static Action<T?, Exception?> ThenAsMember<T>(this Component screen, Action<T> next) =>
        (reply, failure) => screen.ThenAsMember(() => next(reply!))(failure);
}
