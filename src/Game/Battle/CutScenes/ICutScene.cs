namespace Game.Battle;

/// <summary>A camera move of the lobby, as <see cref="CutSceneManager"/> keeps it.</summary>
public interface ICutScene
{
    bool IsPlaying { get; }
    Camera CutSceneCamera { get; }

    void Play();
    void PlayReverse();
    void Stop();
    void SetActive(bool isActive);
    void Destroy();
}
