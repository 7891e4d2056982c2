namespace Game.Tutorial;

/// <summary>The steps of a lesson.</summary>
[Filled]
public sealed class TutorialUIInfo
{
    public List<Step> Steps = [];

    [Filled]
    public sealed class Step
    {
        /// <summary>The edge of the window at which the tip stands; NONE shows none.</summary>
        public TutorialPopupSystem.Direction TipDirection;
        public UI_TUTORIAL Tip;
        /// <summary>
        /// What ends the step. NAME: a press on that control, which may be the tip's own button. NAME/N: on entry N of that list, or on
        /// the control of that name that comes N-th, both from 0. Effect/NAME, Animation/NAME: the end of it.
        /// waitrpc, waittoast, waitform: a <see cref="LessonSignal"/>.
        /// </summary>
        public string ObjectName = "";
        /// <summary>What is framed meanwhile: NAME or NAME/N.</summary>
        public string BoxIndicator = "";

        public bool IsOnNextButton => ObjectName.StartsWith("UI_Basic_Button_Next_") || ObjectName.StartsWith("UI_Delete_ButtonClose");

        public LessonSignal? Signal => ObjectName.ToLowerInvariant() switch
        {
            "waitrpc" => LessonSignal.CompleteRpc,
            "waittoast" => LessonSignal.CloseToast,
            "waitform" => LessonSignal.ShowForm,
            _ => null,
        };
    }
}
