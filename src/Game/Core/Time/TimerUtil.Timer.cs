namespace Game.Core;

public sealed partial class TimerUtil
{
    /// <summary>A countdown in game time, which runs from its making.</summary>
    public sealed class Timer
    {
        /// <summary>In its first frame, in every frame, at its end.</summary>
        public Action? onEnter, onStay, onEnd;
        public bool isPause;

        private readonly float totalTime;
        private float curtime, intervalTime, curInterval;
        private Action<object?>? onInterval;
        private object? args;
        private bool isOnEnter;

        /// <param name="isDestroy">It is dropped when it has ended; else it waits for <see cref="Reset"/>.</param>
        public Timer(string name, float totalTime, bool isDestroy, bool isPause)
        {
            Name = name;
            this.totalTime = totalTime;
            this.isDestroy = isDestroy;
            this.isPause = isPause;
            I.timers.Add(this);
        }

        public string Name { get; }
        public bool isActive { get; private set; } = true;
        public bool isDestroy { get; }

        public float GetCurTime() => curtime;

        /// <summary>The whole time again once it has ended.</summary>
        public float GetRemainTime() => totalTime - curtime;

        public void SetInterval(float interval, Action<object?>? action, object? argument = null)
        {
            intervalTime = interval;
            curInterval = 0;
            onInterval = action;
            args = argument;
        }

        public void Reset()
        {
            curtime = 0;
            curInterval = 0;
            isPause = false;
            isActive = true;
            isOnEnter = false;
        }

        public void Run()
        {
            if (isPause || !isActive) return;
            if (!isOnEnter)
            {
                isOnEnter = true;
                onEnter?.Invoke();
            }
            onStay?.Invoke();
            curtime += Clock.FrameTime;
            if (onInterval is not null && (curInterval += Clock.FrameTime) > intervalTime)
            {
                curInterval = 0;
                onInterval(args);
            }
            if (curtime < totalTime) return;
            (curtime, isActive) = (0, false);
            onEnd?.Invoke();
        }
    }
}
