#include "engine/window/window.h"

#include "engine/time/clock.h"
#include "engine/window/application.h"
#include "engine/window/input.h"
#include "engine/window/screen.h"

#include <SDL2/SDL.h>
#include <epoxy/gl.h>
#include <fmt/format.h>

#include <algorithm>
#include <array>
#include <chrono>
#include <optional>
#include <thread>

namespace Engine {

namespace {
std::optional<Key> KeyOf(SDL_Keycode code)
{
    switch (code) {
    case SDLK_LEFT:
        return Key::Left;
    case SDLK_RIGHT:
        return Key::Right;
    case SDLK_UP:
        return Key::Up;
    case SDLK_DOWN:
        return Key::Down;
    case SDLK_HOME:
        return Key::Home;
    case SDLK_END:
        return Key::End;
    case SDLK_KP_ENTER:
        return Key::Enter;
    case SDLK_AC_BACK:
        return Key::Back;
    default:
        return code > 0 && code < 128 ? std::optional(static_cast<Key>(code)) : std::nullopt;
    }
}

// Of a key that is pressed with Ctrl. Where it has no Latin letter, its place on the keyboard counts.
std::optional<Key> ShortcutOf(const SDL_Keysym& key)
{
    switch (key.sym < 128 ? key.sym : 'a' + key.scancode - SDL_SCANCODE_A) {
    case 'a':
        return Key::SelectAll;
    case 'c':
        return Key::Copy;
    case 'v':
        return Key::Paste;
    case 'x':
        return Key::Cut;
    default:
        return std::nullopt;
    }
}

// The largest size of the same shape that leaves room for the window's frame.
Vector2 FitDisplay(Vector2 size)
{
    SDL_Rect room;
    if (SDL_GetDisplayUsableBounds(0, &room) != 0) return size;
    auto share = std::min({1.0f, static_cast<float>(room.w) * 0.95f / size.x, static_cast<float>(room.h) * 0.93f / size.y});
    return size * share;
}

// Some X servers report a finger twice: first as the left mouse button, then as a touch.
bool IsTouchNext()
{
    SDL_Event touch;
    return SDL_PeepEvents(&touch, 1, SDL_PEEKEVENT, SDL_FINGERDOWN, SDL_FINGERDOWN) > 0;
}

bool HasGraphicsCard()
{
    std::string_view renderer = reinterpret_cast<const char*>(glGetString(GL_RENDERER));
    constexpr std::array processors{"llvmpipe", "softpipe", "Software", "SwiftShader", "Basic Render"};
    return std::ranges::none_of(processors, [=](auto* name) { return renderer.find(name) != renderer.npos; });
}

[[noreturn]] void Fail(std::string_view what) { throw WindowError(fmt::format("{}: {}", what, SDL_GetError())); }
}  // namespace

struct Window::System {
    SDL_Window* window = nullptr;
    SDL_GLContext context = nullptr;
    bool hasGraphicsCard = false;  // otherwise the processor draws
    bool isSynchronized = false;
    std::chrono::steady_clock::time_point nextFrame;
    bool isCommand = false;  // the key that is held went down with Ctrl; on some keyboards it still gives text

    ~System()
    {
        if (context) SDL_GL_DeleteContext(context);
        if (window) SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
    }

    // Converts from window units, which differ from pixels on high-density displays, and from y down to y up.
    Vector2 ToPixels(float x, float y) const
    {
        int width = 1, height = 1;
        SDL_GetWindowSize(window, &width, &height);
        auto size = Screen::Current().Size();
        return {x * size.x / static_cast<float>(width), size.y - y * size.y / static_cast<float>(height)};
    }
    void ReadSize() const
    {
        int width = 0, height = 0;
        SDL_GL_GetDrawableSize(window, &width, &height);
        auto& screen = Screen::Current();
        screen.hasWindow = true;
        screen.Resize({width, height});
        screen.quality = hasGraphicsCard && static_cast<float>(height) <= referenceCanvas.y / 2 ? 2 : 1;  // or distant faces disappear
    }
    void Synchronize()
    {
        isSynchronized = Screen::Current().isSynchronized;
        SDL_GL_SetSwapInterval(isSynchronized ? 1 : 0);
    }

    void Take(const SDL_Event& event);
    void TakeWindowEvent(Uint8 event) const;
};

void Window::System::TakeWindowEvent(Uint8 event) const
{
    auto& application = Application::Current();
    switch (event) {
    case SDL_WINDOWEVENT_SIZE_CHANGED:
        ReadSize();
        break;
    case SDL_WINDOWEVENT_FOCUS_GAINED:
        application.SetFocused(true);
        break;
    case SDL_WINDOWEVENT_FOCUS_LOST:
        Input::Current().ReleaseAll();
        application.SetFocused(false);
        break;
    case SDL_WINDOWEVENT_MINIMIZED:
    case SDL_WINDOWEVENT_HIDDEN:
        application.SetPaused(true);
        break;
    case SDL_WINDOWEVENT_RESTORED:
    case SDL_WINDOWEVENT_SHOWN:
        if (application.IsPaused()) Clock::Current().SkipPause();
        application.SetPaused(false);
        break;
    default:
        break;
    }
}

void Window::System::Take(const SDL_Event& event)
{
    auto& input = Input::Current();
    switch (event.type) {
    case SDL_QUIT:
        Application::Current().Quit();
        break;
    case SDL_WINDOWEVENT:
        TakeWindowEvent(event.window.event);
        break;
    case SDL_MOUSEMOTION: {
        auto position = ToPixels(static_cast<float>(event.motion.x), static_cast<float>(event.motion.y));
        if (event.motion.state & SDL_BUTTON_LMASK) input.ReportMove(0, position);
        else input.Report(0, position, false);
        break;
    }
    case SDL_MOUSEBUTTONDOWN:
    case SDL_MOUSEBUTTONUP:
        if (event.type == SDL_MOUSEBUTTONDOWN && IsTouchNext()) break;
        if (event.button.button == SDL_BUTTON_LEFT)
            input.Report(0, ToPixels(static_cast<float>(event.button.x), static_cast<float>(event.button.y)),
                         event.type == SDL_MOUSEBUTTONDOWN);
        break;
    case SDL_MOUSEWHEEL:
        input.ReportWheel({event.wheel.preciseX, event.wheel.preciseY});
        break;
    case SDL_FINGERDOWN:
    case SDL_FINGERMOTION:
    case SDL_FINGERUP: {
        auto position = Vector2(event.tfinger.x, 1 - event.tfinger.y) * Screen::Current().Size();
        int finger = 1 + static_cast<int>(event.tfinger.fingerId & 0xffff);
        if (event.type == SDL_FINGERMOTION) input.ReportMove(finger, position);
        else input.Report(finger, position, event.type == SDL_FINGERDOWN);
        break;
    }
    case SDL_KEYDOWN: {
        bool isCtrl = event.key.keysym.sym == SDLK_LCTRL || event.key.keysym.sym == SDLK_RCTRL;
        isCommand = !isCtrl && (event.key.keysym.mod & KMOD_CTRL) && !(event.key.keysym.mod & KMOD_ALT);
        auto key = isCommand ? ShortcutOf(event.key.keysym) : std::nullopt;
        if (!key) key = KeyOf(event.key.keysym.sym);
        if (key) input.Report(Stroke{.key = *key, .text = {}});
        break;
    }
    case SDL_KEYUP:
        isCommand = false;
        break;
    case SDL_TEXTINPUT:
        if (!isCommand) input.Report(Stroke{.key = {}, .text = event.text.text});
        break;
    case SDL_TEXTEDITING:
        input.Report(Stroke{.key = {}, .text = event.edit.text, .isUnfinished = true});
        break;
    case SDL_TEXTEDITING_EXT:
        input.Report(Stroke{.key = {}, .text = event.editExt.text, .isUnfinished = true});
        SDL_free(event.editExt.text);
        break;
    default:
        break;
    }
}

Window::Window(const std::string& title, Vector2 pixels, Kind kind)
{
    SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0");
    SDL_SetHint(SDL_HINT_VIDEO_X11_NET_WM_BYPASS_COMPOSITOR, "0");  // some desktops would drop all their effects, and pictures tear
    SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");             // all input resets its timer, so it starts only when nobody plays
    SDL_SetHint(SDL_HINT_IME_SUPPORT_EXTENDED_TEXT, "1");           // otherwise what input methods write ends after 31 bytes
    SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, kind == Kind::Offscreen ? "1" : "0");
    if (kind == Kind::Offscreen) SDL_SetHintWithPriority(SDL_HINT_VIDEODRIVER, "offscreen", SDL_HINT_OVERRIDE);
    if (SDL_InitSubSystem(SDL_INIT_VIDEO) != 0) Fail("no display");
    // SDL falls back to the driver that shows nothing if it finds no other.
    bool isShown = std::string_view(SDL_GetCurrentVideoDriver()) != "offscreen" || SDL_getenv("SDL_VIDEODRIVER");
    if (kind == Kind::Visible && !isShown) {
        SDL_QuitSubSystem(SDL_INIT_VIDEO);
        throw WindowError("no display: a window cannot be shown here");
    }
    system_ = std::make_unique<System>();
    if (kind == Kind::Visible) pixels = FitDisplay(pixels);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MAJOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_CONTEXT_MINOR_VERSION, 3);
    SDL_GL_SetAttribute(SDL_GL_DEPTH_SIZE, 0);  // only canvases are drawn directly into the window
    system_->window = SDL_CreateWindow(title.c_str(), SDL_WINDOWPOS_CENTERED, SDL_WINDOWPOS_CENTERED, static_cast<int>(pixels.x),
                                       static_cast<int>(pixels.y), SDL_WINDOW_OPENGL | SDL_WINDOW_RESIZABLE | SDL_WINDOW_ALLOW_HIGHDPI);
    if (!system_->window) Fail("no window");
    system_->context = SDL_GL_CreateContext(system_->window);
    if (!system_->context) Fail("no OpenGL 3.3");
    system_->hasGraphicsCard = HasGraphicsCard();
    system_->ReadSize();
    system_->Synchronize();
}

Window::~Window() = default;

void Window::SetIcon(GlyphPicture icon)
{
    constexpr int bytes = sizeof icon.pixels[0];
    auto* surface = SDL_CreateRGBSurfaceWithFormatFrom(icon.pixels.data(), icon.width, icon.height, 8 * bytes, bytes * icon.width,
                                                       SDL_PIXELFORMAT_RGBA32);
    SDL_SetWindowIcon(system_->window, surface);
    SDL_FreeSurface(surface);
}

void Window::ReadEvents()
{
    SDL_Event event;
    while (SDL_PollEvent(&event)) system_->Take(event);
    while (Application::Current().IsPaused() && !Application::Current().HasQuit() && SDL_WaitEvent(&event)) system_->Take(event);
}

void Window::Present()
{
    auto& screen = Screen::Current();
    if (screen.isSynchronized != system_->isSynchronized) system_->Synchronize();
    SDL_GL_SwapWindow(system_->window);
    if (screen.targetFrameRate <= 0) return;
    // Frames keep to a schedule, in which a late one shortens the next wait. If each waited for whole milliseconds, a display of the same
    // rate would skip one every second. This applies also when synchronized, since some drivers don't wait.
    auto frame = std::chrono::steady_clock::duration(std::chrono::seconds(1)) / screen.targetFrameRate;
    system_->nextFrame = std::max(system_->nextFrame + frame, std::chrono::steady_clock::now() - frame);
    std::this_thread::sleep_until(system_->nextFrame);
}

}  // namespace Engine
