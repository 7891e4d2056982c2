namespace Game.Battle;

/// <summary>What becomes of it after the flight, and the slower start of what monsters throw.</summary>
public sealed partial class CommonArrow
{
    /// <summary>Shows itself, follows the hand that throws it, and flies.</summary>
    /// <exception cref="Orin2ClientException">The rate is not above 0.</exception>
    public void ShowDelayWithProjectileData(float showDelay, float moveDelay, float velocity, float speedUpRate)
    {
        if (speedUpRate <= 0)
            throw new Orin2ClientException(Orin2ClientErrorCode.AIChangeSpeedValue,
                $"Error:[ShowDelayWithProjectileData] Speeduprate setting= {speedUpRate}");
        StartRoutine(StartDelayed(showDelay / speedUpRate, moveDelay / speedUpRate));
    }

    private IEnumerator StartDelayed(float showDelay, float moveDelay)
    {
        Flying = false;
        ShowParts(false);
        yield return Wait.Seconds(showDelay);
        ShowParts(true);
        for (var waited = 0f; waited < moveDelay; waited += Clock.FrameTime)
        {
            Transform.Position = ShooterInfo!.ShooterObject.Transform.Position;
            yield return null;
        }
        sendArrivedTime = 0;
        isReached = false;
        alreadySendArrived = false;
        Flying = true;
    }

    private void Stick()
    {
        var seconds = TargetInfo!.RemainSecondToDelete;
        if (seconds > 0) StuckInBodyPart();
        EndFlying(() => StartRoutine(RemoveLater(seconds)));
    }

    /// <summary>The action comes when the trail is gone.</summary>
    private void EndFlying(Action onTrailGone)
    {
        Flying = false;
        if (!trailControl || !trailControl.IsActive)
        {
            onTrailGone();
            return;
        }
        trailControl.StartRoutine(trailControl.DisappearInOrder(TargetInfo!.RemainSecondToDelete == 0, onTrailGone));
    }

    private IEnumerator RemoveLater(int seconds)
    {
        yield return Wait.Seconds(seconds);
        Remove();
    }

    private void Remove() => ArrowManager.I.DestroyArrow(Id, TargetInfo!.ListTargetPlayer);

    private void StuckInBodyPart()
    {
        var target = TargetInfo!;
        var part = target.CharAnimationColliderTransform!;
        var flight = OriginTransform.Rotation;
        OriginTransform.MoveUnder(part, false);
        OriginTransform.Position = part.Position + target.TargetOffsetPos;
        OriginTransform.Rotation = target.HitNormal == Vec3.Zero ? flight : Quat.Slerp(flight, Quat.Look(-target.HitNormal), 0.5f);

        // What sticks in the player himself stands right before his eyes.
        var isInMe = target.TargetPlayer is TheHumanHud;
        OriginTransform.Position -= OriginTransform.Forward * (length * (isInMe ? 0.35f : 0.7f));
        OriginTransform.LocalScale = Vec3.One * (isInMe ? 0.5f : 1);
        if (tr) tr.IsOn = false;
        if (ps) ps.Owner.IsActive = false;
        if (arrowHitAnim) arrowHitAnim.OnHitArrow();
    }

    private void ShowMeshes(bool isShown)
    {
        foreach (var part in meshRenderer)
            if (part) part.IsOn = isShown;
    }

    private void ShowParts(bool isShown)
    {
        ShowMeshes(isShown);
        if (tr) tr.IsOn = isShown;
        if (!ps) return;
        ps.Owner.IsActive = true;
        if (isShown) ps.Play();
        else ps.Stop();
    }
}
