/*
 * Times the opening of the guild form alone. Prepare makes the test server answer with 100
 * members, and Open starts the watch after ten idle frames, shows the form, and stops one frame
 * after the guild's data has arrived. Take reads the watch once the window's steps are done.
 */
using System.Diagnostics;

namespace Journeys;

/// <summary>From the main screen to the first whole picture of a guild with as many members as its list ever asks for.</summary>
public sealed class GuildOpeningTime() : Measurement("first opening of a guild of 100 riders", "ms", 300)
{
    public override double Take()
    {
        var sheet = new TimedGuild();
        Stage.InWindow("", Steps());
        return sheet.Watch.Elapsed.TotalMilliseconds;

        IEnumerator Steps()
        {
            Downloads.Pretend();
            yield return sheet.Show();
        }
    }

    private sealed class TimedGuild() : GuildSheet<GuildInfoTab>(Guild.Master)
    {
        public Stopwatch Watch { get; } = new();

        public override IEnumerator Open()
        {
            for (var frame = 0; frame < 10; frame++) yield return null;
            Watch.Start();
            Root.ShowFormType(EFormType.GuildForm, false);
            yield return Wait.Until(() => View.GuildInfo is not null);
            yield return null;
            Watch.Stop();
        }

        protected override void Prepare(OfflineAccount saved)
        {
            base.Prepare(saved);
            // The player is left out here and appended to the answer below, so as not to appear
            // twice.
            var riders = Server.World.Riders.Where(rider => rider != Server.Player).ToList();
            // Riders repeat when there are fewer than 99: with 40 of them, i = 45 takes number 5.
            // At least one other rider must exist, or the remainder divides by zero.
            var others = Enumerable.Range(0, 99).Select(i => new vt_GuildMember { Profile = riders[i % riders.Count].Profile, Grade = 1 });
            Server.Every("GetGuildMembers").Answer(others.Append(Dawn.Show(Server.Player)).ToList());
        }
    }
}
