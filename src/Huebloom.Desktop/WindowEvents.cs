using Huebloom.Engine;
using SDL;
using static SDL.SDL3;

namespace Huebloom.Desktop;

/// <summary>Tells the game what the person does with mouse, fingers, keys and the window.</summary>
internal sealed class WindowEvents(GameWindow window, World world)
{
    private readonly Fingers fingers = new(world.Input);

    public void Handle(in SDL_Event happened)
    {
        float density = window.Density;
        switch (happened.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                fingers.Press(Fingers.Mouse, happened.button.x * density, happened.button.y * density);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                fingers.Move(Fingers.Mouse, happened.motion.x * density, happened.motion.y * density);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when happened.button.Button == SDLButton.SDL_BUTTON_LEFT:
                fingers.Release(Fingers.Mouse);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                world.Input.Wheel(happened.wheel.mouse_x * density, happened.wheel.mouse_y * density, happened.wheel.x, happened.wheel.y);
                break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN:
                fingers.Press((ulong)happened.tfinger.fingerID, happened.tfinger.x * window.Width, happened.tfinger.y * window.Height);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                fingers.Move((ulong)happened.tfinger.fingerID, happened.tfinger.x * window.Width, happened.tfinger.y * window.Height);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP:
                fingers.Release((ulong)happened.tfinger.fingerID);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                fingers.Cancel((ulong)happened.tfinger.fingerID);
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsForTheWindow(happened.key):
                if (!happened.key.repeat) window.Switch();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when Keys.Of(happened.key.key) is not Key.None and var key:
                world.Input.KeyDown(key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when Keys.Of(happened.key.key) is not Key.None and var key:
                world.Input.KeyUp(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when happened.text.GetText() is { } text:
                world.Input.Type(text);
                break;

            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                TakeNewSize();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                world.Device.Focus(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                fingers.CancelAll();
                world.Device.Focus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
                world.Device.Pause(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_MAXIMIZED:
                world.Device.Pause(false);
                break;
            case SDL_EventType.SDL_EVENT_USER:
                window.ComeToFront();
                break;
            case SDL_EventType.SDL_EVENT_QUIT:
                world.Quit = true;
                break;
        }
    }

    /// <summary>A thing that a child holds stays under its finger.</summary>
    public void TakeNewSize()
    {
        float width = window.Width, height = window.Height;
        window.NoticeSize();
        world.Device.Resize(window.Width, window.Height);
        if ((width, height) != (window.Width, window.Height)) fingers.Stretch(window.Width / width, window.Height / height);
    }

    private static bool IsForTheWindow(in SDL_KeyboardEvent key) =>
        key.key == SDL_Keycode.SDLK_F11 || (key.key == SDL_Keycode.SDLK_RETURN && (key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0);
}
