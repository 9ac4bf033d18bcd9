namespace Ondrel.Look;

/// <summary>Plays one screen. Every class of this kind is part of every <see cref="Bot"/>: a new screen only adds its file.</summary>
internal abstract class ScreenBot
{
    public Bot Bot { get; set; } = null!;

    /// <summary>Of the screens that are up at once, the one with the highest number is played.</summary>
    public virtual int Layer => 0;

    /// <summary>
    /// The screen waits for the player. Asked in every step and every scene, so it looks at the game's state and seeks nothing.
    /// </summary>
    public abstract bool IsUp { get; }

    protected Gestures Gestures => Bot.Gestures;

    protected Skill Skill => Bot.Skill;

    /// <summary>Plans the next gestures. It is called again once they are done, if the screen is still up.</summary>
    public abstract void Play();
}
