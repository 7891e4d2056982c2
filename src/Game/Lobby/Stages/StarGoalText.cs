namespace Game.Lobby;

public static class StarGoalText
{
    extension(StarGoal goal)
    {
        /// <summary>The goal in the player's language.</summary>
        public string Text => LocalSwitch.GetLocalUIString(StarGoal.TextId(goal.Code)).SafeFormat(goal.Data);
    }
}
