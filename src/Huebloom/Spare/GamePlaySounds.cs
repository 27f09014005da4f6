using Huebloom.Engine;

namespace Huebloom;

/// <summary>Speaks praise after a right move: ten short words in a random order, none again before all were heard.</summary>
public sealed class GamePlaySounds : Singleton<GamePlaySounds>
{
    private static readonly Shared<int> correctMotivationIndex = new(0);

    private readonly List<string> lstCorrectMotivations =
        ["Perfect", "Nice", "Superb", "Good Job", "well done", "Amazing", "Fantastic", "Great", "Outstanding!", "Wonderful!"];

    protected override void OnEnable() => lstCorrectMotivations.Shuffle();

    public void PlayCorrectMotivationSound()
    {
        string word = lstCorrectMotivations[correctMotivationIndex];
        correctMotivationIndex.Value = (correctMotivationIndex + 1) % lstCorrectMotivations.Count;
        Narrator.Praise(word);
    }
}
