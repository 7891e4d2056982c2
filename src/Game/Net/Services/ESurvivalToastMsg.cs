public enum ESurvivalToastMsg { KillMsg = 0, TimeMsg = 1, UpdateUserCnt = 2 }
