/*
 * ShowPose samples each layer of some weight into the shared layerPose and lays it over pose in
 * order, then writes the sum to the rig's objects. Sample mixes what a blend leaves, a clip or a
 * frozen pose, with the running clip. Freeze keeps that mix when a change interrupts a blend.
 */
namespace Engine;

/// <summary>How the layers lie over each other, and the blends within each.</summary>
public partial class StateAnimator
{
    private Rig? rig;
    private Pose? pose, layerPose;

    private void ShowPose()
    {
        if (rig is null) MakeRig();
        pose!.Clear();
        foreach (var layer in layers)
        {
            layer.IsSeen = true;
            if (layer.Weight <= 0 || layer.State is null) continue;
            Sample(layer, layerPose!);
            pose.Lay(layerPose!, layer.Weight, layer.Plan.Adds);
        }
        pose.Write(true);
    }

    private static void Sample(Layer layer, Pose into)
    {
        into.Clear();
        // 0.1 of 0.4 seconds gives the new clip 0.25 and the old 0.75.
        float share = layer.IsBlending ? layer.Blended / layer.Blend : 1;
        if (share < 1)
        {
            if (layer.IsFrozen) into.Add(layer.Frozen!, 1 - share);
            else if (layer.Before?.Clip is { } before)
                into.Add(before, Clip.Place(layer.BeforeTime * before.Length, before.Length, before.Wrap), 1 - share);
        }
        if (layer.State!.Clip is { } clip) into.Add(clip, Clip.Place(layer.Time * clip.Length, clip.Length, clip.Wrap), share);
    }

    private void Freeze(Layer layer)
    {
        if (rig is null) return;
        Sample(layer, layerPose!);
        // The buffers change places: the fresh mix is kept uncopied, and the earlier frozen pose
        // is sampled into next.
        var free = layer.Frozen ?? new Pose(rig);
        (layer.Frozen, layerPose) = (layerPose, free);
        (layer.IsFrozen, layer.Before) = (true, null);
    }

    private void MakeRig()
    {
        rig = new Rig(Transform);
        foreach (var clip in controller!.Clips) rig.PlacesOf(clip);
        rig.PoseAll();
        (pose, layerPose) = (new Pose(rig), new Pose(rig));
        foreach (var layer in layers) (layer.Frozen, layer.IsFrozen) = (null, false);
    }
}
