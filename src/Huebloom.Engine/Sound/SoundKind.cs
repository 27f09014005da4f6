namespace Huebloom.Engine;

/// <summary>What a sound is to the child. While a voice speaks, effects sink; music stays as loud as the game wants it.</summary>
public enum SoundKind { Effect, Voice, Music }
