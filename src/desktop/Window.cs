/*
 * Owns an SDL window with its OpenGL 3.3 core context and brings system events into the game.
 * TakeEvents empties the queue, and Take passes each event on to the world's touches, to Keyboard,
 * to Screen through Measure, or to IsClosing. Touch places are in pixels from the lower left, so
 * Pixel and Part turn SDL's downward coordinates over. Mouse buttons are fingers 0 and 1, while
 * real fingers get their numbers from Slot.
 */
using System.Numerics;
using Mossbell.Engine;
using SDL;
using Silk.NET.OpenGL;
using static SDL.SDL3;

namespace Mossbell.Desktop;

/// <summary>The game's window: shows the picture and turns the system's events into touches, keys and text.</summary>
sealed unsafe class Window : IDisposable
{
    readonly SDL_Window* window;
    readonly SDL_GLContextState* context;

    public GL Gl { get; }
    /// <summary>
    /// Only a flag: the loop that runs the game looks at it after TakeEvents, so a step under way
    /// is finished first.
    /// </summary>
    public bool IsClosing { get; set; }

    /// <exception cref="InvalidOperationException">When there is no display.</exception>
    public Window(string title, int width, int height, bool hidden = false)
    {
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO)) throw new InvalidOperationException(SDL_GetError());
        // The attributes count only for windows and contexts made after them, so they come before
        // both.
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        var flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        if (hidden) flags |= SDL_WindowFlags.SDL_WINDOW_HIDDEN;
        window = SDL_CreateWindow(title, width, height, flags);
        if (window is null) throw new InvalidOperationException(SDL_GetError());
        context = SDL_GL_CreateContext(window);
        if (context is null) throw new InvalidOperationException(SDL_GetError());
        SDL_SetWindowMinimumSize(window, 640, 360);
        SDL_GL_SetSwapInterval(1);
        // The functions are looked up through the context, which creating it has made current on
        // this thread.
        Gl = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
        Measure();
    }

    /// <summary>
    /// Takes pixels, not window points: at a density of 2, a window of 1440 by 810 points gives a
    /// screen of 2880 by 1620.
    /// </summary>
    void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        Screen.Resize(width, height);
    }

    public void Show() => SDL_GL_SwapWindow(window);

    public bool IsSeen => (SDL_GetWindowFlags(window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) == 0;

    /// <summary>Until something happens, and no longer than that.</summary>
    public void Rest(double seconds)
    {
        // The null leaves the event in the queue for TakeEvents. Waking a little early does no
        // harm, as the caller asks again for what is left: 0.0333 s waits 32 ms. The bound keeps
        // the timeout at 1 or more, because -1 would wait without end; shorter rests use the
        // precise delay.
        if (seconds > 0.002) SDL_WaitEventTimeout(null, (int)(seconds * 1000) - 1);
        else SDL_DelayPrecise((ulong)(seconds * 1e9));
    }

    // ---- text ----

    /// <summary>Lets the input method write, with its list of words beside the given place.</summary>
    public void BeginText(Viewport where)
    {
        int width, height;
        SDL_GetWindowSize(window, &width, &height);
        // The place is in parts of the window counted from below, SDL wants points from above.
        // With Y 0.1 and Height 0.2 in a window 1000 points high, the top edge lies at about 700.
        var place = new SDL_Rect { x = (int)(where.X * width), y = (int)((1 - where.Y - where.Height) * height), w = (int)(where.Width * width), h = (int)(where.Height * height) };
        SDL_SetTextInputArea(window, &place, 0);
        SDL_StartTextInput(window);
    }

    public void EndText() => SDL_StopTextInput(window);

    /// <summary>The picture that the system shows for the window.</summary>
    public void SetIcon(Sprite sprite)
    {
        var pixels = sprite.Straight();
        fixed (byte* data = pixels)
        {
            // The surface borrows the pixels instead of copying them, so it must be destroyed
            // before the fixed block ends.
            var surface = SDL_CreateSurfaceFrom(sprite.Width, sprite.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, (nint)data, sprite.Width * 4);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    public void TakeEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e)) Take(e);
    }

    void Take(in SDL_Event e)
    {
        var touches = World.Current.Touches;
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT: IsClosing = true; break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED: Measure(); break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED: World.Current.Focus(true); break;
            // Releases that happen while another window has the focus don't arrive here, so held
            // touches and keys are dropped now or they would stay down.
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: touches.CancelAll(); Keyboard.Forget(); World.Current.Focus(false); break;

            // A real touch also arrives as a mouse; the touch itself is better.
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when e.button.which != SDL_TOUCH_MOUSEID && Finger(e.button) is >= 0 and var finger:
                touches.Press(finger, Pixel(e.button.x, e.button.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when e.button.which != SDL_TOUCH_MOUSEID && Finger(e.button) is >= 0 and var finger:
                touches.Release(finger, Pixel(e.button.x, e.button.y)); break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when e.motion.which != SDL_TOUCH_MOUSEID:
                // A motion event belongs to no single button, so both mouse fingers follow it.
                for (int finger = 0; finger < 2; finger++) touches.Move(finger, Pixel(e.motion.x, e.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: touches.Wheel(e.wheel.y, Pixel(e.wheel.mouse_x, e.wheel.mouse_y)); break;

            case SDL_EventType.SDL_EVENT_FINGER_DOWN: touches.Press(Slot(e.tfinger.fingerID, true), Part(e.tfinger)); break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: touches.Move(Slot(e.tfinger.fingerID, true), Part(e.tfinger)); break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                // The number is freed only after the release has used it; the other way round, the
                // lookup would hand out a number anew and leave it taken.
                touches.Release(Slot(e.tfinger.fingerID, true), Part(e.tfinger));
                Slot(e.tfinger.fingerID, false);
                break;

            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                // F11 and Alt with Enter are used up here, so the game doesn't see that Enter.
                if (e.key.key == SDL_Keycode.SDLK_F11 || e.key.key == SDL_Keycode.SDLK_RETURN && (e.key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0) ToggleFullScreen();
                else if (KeyOf(e.key.key) is { } key) Keyboard.Press(key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP: if (KeyOf(e.key.key) is { } up) Keyboard.Release(up); break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: Keyboard.Type(e.text.GetText() ?? ""); break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING: Keyboard.Composing = e.edit.GetText() ?? ""; break;
        }
    }

    void ToggleFullScreen() => SDL_SetWindowFullscreen(window, (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) == 0);

    /// <summary>
    /// Other buttons give -1, which the patterns in Take refuse.
    /// </summary>
    static int Finger(in SDL_MouseButtonEvent button) => button.Button switch { SDLButton.SDL_BUTTON_LEFT => 0, SDLButton.SDL_BUTTON_RIGHT => 1, _ => -1 };

    /// <summary>Window points count downwards and may be larger than a pixel.</summary>
    Vector2 Pixel(float x, float y)
    {
        // At a density of 2 and a screen 1620 pixels high, the point (100, 50) becomes the pixel
        // (200, 1520).
        float density = SDL_GetWindowPixelDensity(window);
        return new(x * density, Screen.Height - y * density);
    }

    /// <summary>
    /// SDL gives fingers as parts of the window from 0 to 1, so the density plays no role here.
    /// </summary>
    static Vector2 Part(in SDL_TouchFingerEvent finger) => new(finger.x * Screen.Width, (1 - finger.y) * Screen.Height);

    /// <summary>The system's finger numbers are any; the game's count from 0.</summary>
    int Slot(SDL_FingerID id, bool keep)
    {
        // A finger keeps its number while it is down, and a new one takes the first free place.
        // With 70 and 71 down as 0 and 1, lifting 70 frees 0; then 72 becomes 0 and 71 stays 1.
        // Without keep the place is freed, and an unknown finger gives -1.
        int slot = fingers.IndexOf(id);
        if (!keep) { if (slot >= 0) fingers[slot] = null; return slot; }
        if (slot >= 0) return slot;
        slot = fingers.IndexOf(null);
        if (slot < 0) { fingers.Add(id); return fingers.Count - 1; }
        fingers[slot] = id;
        return slot;
    }
    /// <summary>
    /// The index is the game's finger number and null marks a free place. Entries are not removed,
    /// since that would renumber the fingers behind them.
    /// </summary>
    readonly List<SDL_FingerID?> fingers = [];

    /// <summary>
    /// Goes by the key's meaning in the player's layout, not by its position. Left and right
    /// modifiers become one key, and the GUI keys count as Control. Keys that give null are ignored
    /// by Take.
    /// </summary>
    static Key? KeyOf(SDL_Keycode code) => code switch
    {
        SDL_Keycode.SDLK_LEFT => Key.Left, SDL_Keycode.SDLK_RIGHT => Key.Right, SDL_Keycode.SDLK_UP => Key.Up, SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_ESCAPE or SDL_Keycode.SDLK_AC_BACK => Key.Escape, SDL_Keycode.SDLK_RETURN or SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_BACKSPACE => Key.Backspace, SDL_Keycode.SDLK_DELETE => Key.Delete, SDL_Keycode.SDLK_HOME => Key.Home, SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_TAB => Key.Tab, SDL_Keycode.SDLK_SPACE => Key.Space,
        SDL_Keycode.SDLK_W => Key.W, SDL_Keycode.SDLK_A => Key.A, SDL_Keycode.SDLK_S => Key.S, SDL_Keycode.SDLK_D => Key.D,
        SDL_Keycode.SDLK_C => Key.C, SDL_Keycode.SDLK_V => Key.V, SDL_Keycode.SDLK_X => Key.X,
        SDL_Keycode.SDLK_LCTRL or SDL_Keycode.SDLK_RCTRL or SDL_Keycode.SDLK_LGUI or SDL_Keycode.SDLK_RGUI => Key.Control,
        SDL_Keycode.SDLK_LSHIFT or SDL_Keycode.SDLK_RSHIFT => Key.Shift, SDL_Keycode.SDLK_LALT or SDL_Keycode.SDLK_RALT => Key.Alt,
        _ => null,
    };

    /// <summary>
    /// The order matters: the context needs its window, and the GL bindings are let go before the
    /// context.
    /// </summary>
    public void Dispose()
    {
        Gl.Dispose();
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
    }
}
