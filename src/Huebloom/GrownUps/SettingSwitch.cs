using Huebloom.Engine;

namespace Huebloom;

/// <summary>Makes a toggle the switch of a stored setting, of the child who plays or of this computer. It shows what is stored, and stores what a grown-up changes.</summary>
public sealed class SettingSwitch : Component
{
    [Part(".")] private Toggle toggle = null!;

    /// <summary>The key of the setting. One of the two is given.</summary>
    public string ChildKey = "", DeviceKey = "";

    /// <summary>What is stored while the switch is on; while it is off that is the other one of 0 and 1.</summary>
    public int WhenOn;

    /// <summary>What counts before anybody has touched a switch of the computer.</summary>
    public int AtFirst;

    /// <summary>Called with the new state when it was stored.</summary>
    public Handler? Stored { get; set; }

    private int Value => DeviceKey == "" ? UserDataManager.GetPrefsValueInt(ChildKey) : World.Keys.GetInt(DeviceKey, AtFirst);

    protected override void OnCreate() => toggle.Changed += OnChanged;

    protected override void OnEnable()
    {
        Hear(UserContainEdit.OnChangeUser, (_, _) => Fill());
        Fill();
    }

    public void Fill() => toggle.Fill(Value == WhenOn);

    // What can't be stored now isn't shown either.
    private void OnChanged(bool isOn)
    {
        if (!InputController.canInput)
        {
            Fill();
            return;
        }
        if (!KeyboardNavigationController.isKeyBoardNavigation) InputController.Instance.DisableInputForDelay(0.5f);
        AudioManager.Instance.PlayButtonClickSound();
        int value = isOn ? WhenOn : 1 - WhenOn;
        if (DeviceKey == "") UserDataManager.Instance.SetPrefsValue(ChildKey, value.ToString());
        else World.Keys.Set(DeviceKey, value);
        ConstantData.Instance.CheckToggleStatus();
        Stored?.Call(isOn);
    }
}
