/*
 * Puts events into SDL's queue and checks what reaches the input, the application, the clipboard
 * and the text fields. The Push helpers each queue one event, and Frame lets the window read the
 * queue before the world steps, so the events count in that same frame. The test of pausing calls
 * ReadEvents alone, since it needs no step. The tests of text fields build a canvas and send keys,
 * finished text and compositions the way a keyboard or an input method would. The last test uses
 * no window and checks which links become web addresses.
 */
#include "engine/canvas/canvas.h"
#include "engine/canvas/controls/text_field.h"
#include "engine/canvas/pointers/canvas_pointers.h"
#include "engine/objects/scene.h"
#include "engine/text/utf8.h"
#include "engine/window/application.h"
#include "engine/window/clipboard.h"
#include "engine/window/input.h"
#include "engine/window/links.h"
#include "tests/support/drawing.h"
#include "tests/support/set_field.h"

#include <SDL2/SDL.h>

#include <algorithm>

using namespace Engine;

namespace {

struct WindowsTest : DrawingTest {
    // SDL copies the event into its queue, so callers can pass a local one and use it again.
    static void Push(SDL_Event event) { SDL_PushEvent(&event); }
    static void PushWindow(Uint8 what)
    {
        SDL_Event event{};
        event.window = {.type = SDL_WINDOWEVENT,
                        .timestamp = 0,
                        .windowID = 1,
                        .event = what,
                        .padding1 = 0,
                        .padding2 = 0,
                        .padding3 = 0,
                        .data1 = 0,
                        .data2 = 0};
        Push(event);
    }
    static void PushDrag(int x, int y)
    {
        SDL_Event event{};
        event.motion.type = SDL_MOUSEMOTION;
        // The button counts as held here without a press of its own, which lets a test move a
        // pointer whose press has been cancelled.
        event.motion.state = SDL_BUTTON_LMASK;
        event.motion.x = x;
        event.motion.y = y;
        Push(event);
    }
    static void PushMouse(Uint32 type, int x, int y)
    {
        SDL_Event event{};
        event.button.type = type;
        event.button.button = SDL_BUTTON_LEFT;
        event.button.x = x;
        event.button.y = y;
        Push(event);
    }
    void Frame()
    {
        Window().ReadEvents();
        Step();
    }
};

TEST_F(WindowsTest, ReportTouchesFromTheBottomLeftAndEscapeAsTheBackKey)
{
    PushMouse(SDL_MOUSEBUTTONDOWN, 10, 4);
    SDL_Event key{};
    key.key.type = SDL_KEYDOWN;
    key.key.keysym.sym = SDLK_ESCAPE;
    Push(key);
    Frame();
    // SDL counts y from the top and the engine from the bottom: in a window 64 high, 4 becomes 60.
    EXPECT_EQ(world.input.Primary().position, Vector2(10, 60));
    EXPECT_TRUE(world.input.Primary().wentDown);
    EXPECT_TRUE(world.input.WentDown(Key::Back));
}

TEST_F(WindowsTest, TakeATouchThatIsAlsoReportedAsAMouseButtonOnce)
{
    PushMouse(SDL_MOUSEBUTTONDOWN, 32, 32);
    SDL_Event finger{};
    finger.tfinger.type = SDL_FINGERDOWN;
    // Fingers are given as shares of the window, so 0.5 is the same spot as the 32 of the mouse
    // press.
    finger.tfinger.x = finger.tfinger.y = 0.5f;
    Push(finger);
    Frame();
    EXPECT_EQ(std::ranges::count(world.input.Pointers(), true, &Pointer::isHeld), 1);
    EXPECT_NE(world.input.Primary().id, 0);
}

TEST_F(WindowsTest, LetGoOfTouchesWhenTheyLoseTheFocus)
{
    std::vector<bool> focus;
    world.application.focusChanged.Join([&](bool focused) { focus.push_back(focused); });
    PushMouse(SDL_MOUSEBUTTONDOWN, 1, 1);
    PushWindow(SDL_WINDOWEVENT_FOCUS_LOST);
    Frame();
    // The press and the loss of focus are read together in the first frame; the release is looked
    // for in the frame after it.
    Frame();
    EXPECT_TRUE(world.input.Primary().wentUp && world.input.Primary().wasLost);
    PushDrag(9, 9);
    Frame();
    EXPECT_FALSE(world.input.Primary().isHeld) << "the button is still down, but was not pressed again";
    PushWindow(SDL_WINDOWEVENT_FOCUS_GAINED);
    Frame();
    EXPECT_EQ(focus, (std::vector{false, true}));
}

TEST_F(WindowsTest, WaitWhileTheyAreHiddenAndSaveFirst)
{
    int saves = 0;
    // A pause adds 1 and a return adds 0, so this counts the pauses.
    world.application.pauseChanged.Join([&](bool paused) { saves += paused; });
    PushWindow(SDL_WINDOWEVENT_MINIMIZED);
    // The event that ends the wait has to be in the queue before ReadEvents is called, since that
    // call is expected to wait while the window is hidden. Further down, the quit event does the
    // same.
    PushWindow(SDL_WINDOWEVENT_RESTORED);
    Window().ReadEvents();
    EXPECT_EQ(saves, 1);
    EXPECT_FALSE(world.application.IsPaused());

    PushWindow(SDL_WINDOWEVENT_MINIMIZED);
    SDL_Event quit{};
    quit.type = SDL_QUIT;
    Push(quit);
    Window().ReadEvents();
    EXPECT_TRUE(world.application.HasQuit());
}

TEST_F(WindowsTest, LetTextFieldsUseTheClipboard)
{
    Scene scene{"Test"};
    auto& canvas = scene.Add("canvas");
    canvas.Add<Canvas>();
    auto& field = canvas.AddChild("field").Add<TextField>();
    SetField(field, "characterLimit", 8);
    field.SetText("Ann");
    // The focus selects the whole text: the copy below gets "Ann" without selecting it, and the
    // paste replaces it.
    field.Focus();
    auto press = [&](SDL_Keycode letter, SDL_Scancode place, Uint16 with = KMOD_LCTRL) {
        SDL_Event event{};
        event.key.type = SDL_KEYDOWN;
        event.key.keysym = {.scancode = place, .sym = letter, .mod = with, .unused = 0};
        Push(event);
        // Each press also sends its letter as text, so a shortcut has to keep that letter out of
        // the field.
        event = {};
        event.text.type = SDL_TEXTINPUT;
        // Four bytes are the longest UTF-8 form of one character.
        EncodeUtf8(std::u32string(1, static_cast<char32_t>(letter))).copy(event.text.text, 4);
        Push(event);
        event = {};
        event.key.type = SDL_KEYUP;
        Push(event);
        Frame();
        return field.GetText();
    };
    press(SDLK_c, SDL_SCANCODE_C);
    EXPECT_EQ(ReadClipboard(), "Ann");
    CopyToClipboard("Big\nBen\t\n and others");
    // Line breaks and the tab are dropped, which leaves "BigBen and others", and the limit of 8
    // characters cuts that to "BigBen a".
    EXPECT_EQ(press(SDLK_v, SDL_SCANCODE_V), "BigBen a");
    press(SDLK_a, SDL_SCANCODE_A);
    // On a Cyrillic layout the key in the place of X gives this letter. With Ctrl the place of the
    // key decides, so the text is cut; without Ctrl the letter is written.
    constexpr SDL_Keycode che = 0x447;
    EXPECT_EQ(press(che, SDL_SCANCODE_X), "");
    EXPECT_EQ(ReadClipboard(), "BigBen a");
    EXPECT_EQ(press(che, SDL_SCANCODE_X, KMOD_NONE), "ч");
    CopyToClipboard("");
    press(SDLK_a, SDL_SCANCODE_A);
    EXPECT_EQ(press(SDLK_v, SDL_SCANCODE_V), "ч") << "an empty clipboard must not replace the selected text";
}

TEST_F(WindowsTest, LetInputMethodsWriteIntoTextFields)
{
    Scene scene{"Test"};
    auto& canvas = scene.Add("canvas");
    canvas.Add<Canvas>();
    auto& field = canvas.AddChild("field").Add<TextField>();
    auto& label = field.GetObject().AddChild("label").Add<Text>();
    SetField(field, "label", Handle(label));
    field.SetText("Guest");
    field.Focus();
    auto write = [&](const std::string& finished, const std::string& unfinished) {
        SDL_Event event{};
        event.text.type = SDL_TEXTINPUT;
        finished.copy(event.text.text, sizeof event.text.text - 1);
        // Finished text goes ahead of the next composition, as when one syllable is done and
        // another begun.
        if (!finished.empty()) Push(event);
        event = {};
        event.edit.type = SDL_TEXTEDITING;
        unfinished.copy(event.edit.text, sizeof event.edit.text - 1);
        // The composition is sent even when it is empty, since that is how an input method reports
        // that nothing is left unfinished.
        Push(event);
        Frame();
        // The label shows finished and unfinished text together, while the field's own text has
        // the finished part alone until the composition ends.
        return label.GetText();
    };
    EXPECT_EQ(write("", "하"), "하");
    EXPECT_EQ(write("", "한"), "한");
    EXPECT_EQ(write("한", "그"), "한그");
    EXPECT_EQ(write("", "글"), "한글");
    EXPECT_EQ(field.GetText(), "한");
    // In the clipboard test a letter that comes with Ctrl is not written. Here Ctrl itself
    // finishes the syllable, so the text that follows it must be kept.
    SDL_Event ctrl{};
    ctrl.key.type = SDL_KEYDOWN;
    ctrl.key.keysym = {.scancode = SDL_SCANCODE_LCTRL, .sym = SDLK_LCTRL, .mod = KMOD_LCTRL, .unused = 0};
    Push(ctrl);
    EXPECT_EQ(write("글", ""), "한글") << "the Ctrl key ends the composition";
    write("", "이");
    // Selecting nothing takes the focus from the field in the middle of a composition.
    world.canvasPointers.Select(nullptr);
    EXPECT_EQ(field.GetText(), "한글이") << "the field keeps the unfinished text that the player saw";
}

// Any other kind of address could start a program.
TEST(Links, LeadToPagesOnly)
{
    // An empty result means that the link is refused. Web addresses pass unchanged, and a market
    // link becomes the store's web page for the same id. A space or a line break spoils an
    // otherwise good address, even at its very end.
    const std::pair<std::string, std::string> cases[] = {
        {"https://pellaro.example/terms?a=b#c", "https://pellaro.example/terms?a=b#c"},
        {"http://pellaro.example", "http://pellaro.example"},
        {"market://details?id=com.tarnwick.pellaro", "https://play.google.com/store/apps/details?id=com.tarnwick.pellaro"},
        {"file:///etc/passwd", ""},
        {"javascript:alert(1)", ""},
        {"https://a.example/ --no-sandbox", ""},
        {"https://a.example/\n", ""},
        {"/bin/sh", ""},
        {"", ""},
    };
    for (auto& [link, address] : cases) EXPECT_EQ(Engine::WebAddress(link), address) << link;
}

}  // namespace
