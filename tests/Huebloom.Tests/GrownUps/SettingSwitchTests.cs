using Huebloom.Engine;

namespace Huebloom.Tests.GrownUps;

public sealed class SettingSwitchTests : IDisposable
{
    private readonly TestGame game = TestGame.AtHome();

    public void Dispose() => game.Dispose();

    private Toggle Make(SettingSwitch setting)
    {
        var node = Template.Create("Parts/Toggle")!;
        node.Add(setting);
        node.SetParent(StackManager.Instance.PeekScreen());
        return node.Get<Toggle>()!;
    }

    private static string Child(string key) => UserDataManager.GetPrefsValueString(key);

    [Fact]
    public void It_shows_what_is_stored_and_stores_what_is_changed()
    {
        UserDataManager.Instance.SetPrefsValue("IsPipkinBtn", "1");
        game.Player.World.Speakers.TakeHeard();
        var hides = Make(new SettingSwitch { ChildKey = "IsPipkinBtn", WhenOn = 1 });
        var intro = Make(new SettingSwitch { DeviceKey = "IsShowCharIntroOnLaunch", WhenOn = 1, AtFirst = 1 });
        Assert.Equal((true, true), (hides.On, intro.On));
        Assert.Empty(game.Player.World.Speakers.TakeHeard());
        hides.On = false;
        Assert.Equal(("0", true), (Child("IsPipkinBtn"), ConstantData.IsPipkinRoom.Value));
        Assert.Single(game.Player.World.Speakers.TakeHeard());
        game.Player.Play(0.6);
        intro.On = false;
        Assert.Equal("0", game.Player.World.Keys.GetText("IsShowCharIntroOnLaunch"));
    }

    [Fact]
    public void While_input_is_locked_it_flips_back_and_stores_nothing()
    {
        var music = Make(new SettingSwitch { ChildKey = "isMusicEnabled" });
        InputController.Instance.DisableInputForDelayKeyboard(1);
        music.On = false;
        Assert.Equal((true, "0"), (music.On, Child("isMusicEnabled")));
    }
}
