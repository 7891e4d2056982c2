using System.Text;

namespace Engine;

/// <summary>
/// Reads ".anim" files: clips of key poses, and the controllers that play them.
/// <code>
/// pose Drawn from Ready                # optional: what keys may begin with
///   Spine turn 0 25 0; "R Hand" turn 0 0 -9 move 0 0.02 0
/// clip Shoot 0.8 once from Ride        # once, loop, pingpong or hold; what it does not move is taken from the other clips
/// 0    in Drawn
/// 0.1  in Drawn; Spine add -4 0 0
/// mirror L R after 0.4                 # what "L ..." did so far, "R ..." does too, later or at once
/// at 0.55 AnimEventBeforeShootEnd      # calls a method, with a value if one follows
/// </code>
/// Keys set turn, add (to the pose's turn), move (from rest), scale, show, alpha, colour, blend SHAPE, reach "OTHER CHILD" (the share of
/// the way to it), and stand "OTHER CHILD" (the same for a foot, whose leg bends). "L Hand" is enough for "Bip001 L Hand". For controllers
/// see <see cref="ControllerReader"/>.
/// </summary>
internal sealed class AnimationReader : IAssetReader
{
    public string[] Endings => [".anim"];
    public bool HoldsSeveral => true;

    public IEnumerable<string> NamesIn(byte[] bytes) => LineWords.NamesIn(bytes, "clip").Concat(
        LineWords.Of("", Encoding.UTF8.GetString(bytes)).Where(l => l.Take("controller")).SelectMany(l => l.Rest())
            .Where(name => name != "each"));

    public IEnumerable<EngineObject> Read(string entry, byte[] bytes, IAssetSource others)
    {
        var clips = new Dictionary<string, Clip>();
        var assets = new List<EngineObject>();
        var poses = new Dictionary<string, KeyPose>();
        KeyPose? pose = null;
        ClipKeys? clip = null;
        List<ControllerReader> controllers = [];
        foreach (var line in LineWords.Of(entry, Encoding.UTF8.GetString(bytes)))
            try
            {
                if (line.Peek is "clip" or "controller" or "pose")
                {
                    Finish();
                    if (line.Take("pose"))
                        poses[line.Word("the pose's name")] = pose = line.Take("from") ? KeyPose.Named(line, poses) : new();
                    if (line.Take("clip")) clip = ClipKeys.Begin(line, Find);
                    else if (line.Take("controller")) controllers = ControllerReader.Begin(line, Find, others);
                }
                else if (pose is not null) pose.Read(line);
                else if (clip is not null) clip.Read(line, poses);
                else if (controllers is [var first, .. var rest])
                {
                    var unread = line.Copy();
                    first.Read(line);
                    foreach (var controller in rest) controller.Read(unread.Copy());
                }
                else throw line.Fault("stands before the first clip or controller");
                line.End();
            }
            catch (ContentFault fault)
            {
                others.Report(fault);
            }
        Finish();
        return assets;

        Clip? Find(string name) => clips.GetValueOrDefault(name) ?? others.Find<Clip>(name).OrNull();

        void Finish()
        {
            if (clip is not null)
            {
                var made = clip.Make();
                clips[made.Name] = made;
                assets.Add(made);
            }
            assets.AddRange(controllers.SelectMany(controller => controller.Make()));
            (pose, clip, controllers) = (null, null, []);
        }
    }
}
