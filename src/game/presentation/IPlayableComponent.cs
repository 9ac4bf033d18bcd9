namespace Ondrel;

/// <summary>A step of a sequence, which can also be played backwards.</summary>
public interface IPlayableComponent
{
    void Play();

    void PlayReverse();
}
