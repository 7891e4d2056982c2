namespace Game.Net;

public sealed partial class NetOrin2
{
    /// <summary>Runs one step routine that others can interrupt, also while it waits. The interrupted ones can be set aside.</summary>
    public sealed class InterruptableStepRunner(Component host)
    {
        private readonly ExclusiveRoutine driver = new();
        private IEnumerator? current;
        private Stack<IEnumerator> suspended = new();

        /// <param name="stack">From <see cref="CreateStack"/>: it goes on behind the routine.</param>
        public void Run(IEnumerator routine, Stack<IEnumerator>? stack = null)
        {
            (current, suspended) = (routine, stack ?? new());
            driver.Start(host, Drive());
        }

        /// <summary>The current routine goes on when this one has ended.</summary>
        public void Call(IEnumerator routine)
        {
            if (current is not null) suspended.Push(current);
            current = routine;
        }

        public Stack<IEnumerator> CreateStack()
        {
            var aside = suspended;
            suspended = new();
            return aside;
        }

        public void Cancel()
        {
            current = null;
            suspended.Clear();
        }

        private IEnumerator Drive()
        {
            while (current is { } routine)
            {
                var goesOn = routine.MoveNext();
                if (current == routine)
                {
                    if (!goesOn) current = suspended.TryPop(out var next) ? next : null;
                    else if (routine.Current is { } part) Call(part as IEnumerator ?? (part as IEnumerable)?.GetEnumerator() ?? Await(part));
                }
                yield return null;
            }
        }

        /// <summary>The engine waits beside the driver, which so hears of an interruption at once.</summary>
        private IEnumerator Await(object wait)
        {
            for (var waiting = host.StartRoutine(new[] { wait }.GetEnumerator()); waiting.Running;) yield return null;
        }
    }
}
