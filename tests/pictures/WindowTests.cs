/*
 * Tests the real window: how its events become touches, keys and a wish to close, how Host runs
 * the game to its end, and how alike the two ways of drawing are. The tests run through
 * PictureStage.WithWindow on its one thread and share one window, so each that closes it must open
 * it again for the next.
 */
using System.Numerics;
using Mossbell.Desktop;
using Mossbell.Tests;
using SDL;
using static SDL.SDL3;

namespace Mossbell.Pictures;

public unsafe class WindowTests
{
    [Fact]
    public void What_happens_to_the_window_becomes_fingers_keys_and_an_end() => PictureStage.WithWindow(static window =>
    {
        World.Begin();
        window.TakeEvents();
        // Press and release are taken together, yet the touch begins in one step and ends in the
        // next, so a quick click isn't lost.
        Push(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = 100, y = 10 } });
        Push(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, button = 1, x = 100, y = 10 } });
        Push(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_ESCAPE } });
        window.TakeEvents();
        World.Current.Step();
        // SDL counts y from the top and touches count from the bottom, so 10 becomes Height - 10.
        Assert.Equal(new(0, TouchPhase.Began, new Vector2(100, Screen.Height - 10)), Assert.Single(World.Current.Touches.Now));
        Assert.True(Keyboard.WasPressed(Key.Escape));
        World.Current.Step();
        Assert.Equal(TouchPhase.Ended, Assert.Single(World.Current.Touches.Now).Phase);

        Push(new() { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = 1, mouse_x = 50, mouse_y = 50 } });
        window.TakeEvents();
        World.Current.Step();
        // One turn of the wheel arrives as two fingers, as for a pinch.
        Assert.Equal(2, World.Current.Touches.Count);

        Assert.False(window.IsClosing);
        Push(new() { type = (uint)SDL_EventType.SDL_EVENT_QUIT });
        window.TakeEvents();
        Assert.True(window.IsClosing);
        window.IsClosing = false;
    });

    static void Push(SDL_Event e) => SDL_PushEvent(&e);

    sealed class Keeper : Component
    {
        public int Steps, Closings;
        /// <summary>
        /// Quitting in the fifth update lets that step finish, so the test expects exactly five
        /// steps and one closing.
        /// </summary>
        protected override void OnUpdate() { if (++Steps == 5) Device.Current.Quit(); }
        protected override void OnClose() => Closings++;
    }

    [Fact]
    public void The_game_steps_until_it_quits_and_hears_of_the_end_once() => PictureStage.WithWindow(static window =>
    {
        World.Begin();
        var keeper = new SceneObject("Keeper").Add<Keeper>();
        new Host(window, PictureStage.Picture).Run();
        Assert.Equal((5, 1), (keeper.Steps, keeper.Closings));
        window.IsClosing = false;
    });

    /// <summary>Edges are smoothed in two ways, by the card's samples and afterwards; nobody should see which.</summary>
    [Fact]
    public void With_and_without_a_graphics_card_the_picture_is_the_same() => PictureStage.WithWindow(static window =>
    {
        Resources.Open(Repository.BuiltContent);
        World.Begin();
        Resources.Load<Template>("Scenes/Trial")!.Instantiate();
        World.Current.Step();
        byte[] card = Draw(true), processor = Draw(false);
        // The mean difference per byte, out of 255. The lower bound proves that two different ways
        // of drawing were compared; the upper one keeps them alike to the eye.
        Assert.InRange(card.Zip(processor, static (a, b) => (double)Math.Abs(a - b)).Average(), 0.01, 1.5);

        byte[] Draw(bool hasCard)
        {
            new Picture(window.Gl, hasCard).Draw();
            return Photo.Read(window.Gl, 0, Screen.Width, Screen.Height).Pixels;
        }
    });
}
