using Huebloom.Engine;

namespace Huebloom;

/// <summary>Says whether the film for parents can be seen. It comes with the game, and its founder speaks English.</summary>
public static class OurStoryDownloadController
{
    public static bool isVideoDownloadAtPath() => ConstantData.IsOurstoryVideoEnable && Template.Exists(StackManager.TemplateOf(nameof(OurStory_Video)));
}
