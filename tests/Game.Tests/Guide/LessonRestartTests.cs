using Game.Tests.Balance;

namespace Game.Tests.Guide;

public sealed class LessonRestartTests : IClassFixture<ContentTables>
{
    [Theory]
    [InlineData(TutorialCode.Enchant, 4)]
    [InlineData(TutorialCode.Evolve, 4)]
    [InlineData(TutorialCode.Exchange, 10)]
    [InlineData(TutorialCode.Skill, 5)]
    public void After_the_program_was_closed_in_a_lesson_nothing_staged_is_kept_and_it_can_be_finished(TutorialCode code, int step)
    {
        Dictionary<string, byte[]> disk = [];
        var before = StaticState.Apart(() =>
        {
            using var first = new Run(disk);
            return first.CloseIn(code, step);
        });
        using var second = new Run(disk);
        second.Finish(code, before);
    }

    private sealed class Run(Dictionary<string, byte[]> disk) : SavedRun(disk)
    {
        /// <summary>Answers what the player had before the lesson.</summary>
        public string CloseIn(TutorialCode code, int step)
        {
            EnterLobby();
            var before = Belongings();
            Begin(code);
            FollowLesson(step);
            Assert.Equal(step, Lessons.CurStep);
            Save();
            return before;
        }

        public void Finish(TutorialCode code, string before)
        {
            EnterLobby();
            Assert.False(((TutorialCode)Me.Account.FinishedTutorial).HasFlag(code));
            Assert.Equal(before, Belongings());
            Begin(code);
            FollowLesson();
            Assert.True(Lessons.CheckTutorial(code));
        }
    }
}
