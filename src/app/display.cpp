/*
 * Draws the world into a window, either frame by frame until the player quits, when DrawAll joins
 * the drawing moment of the world's frame, or once on demand, when the picture is read back.
 */
#include "app/display.h"

#include "engine/canvas/canvases.h"
#include "engine/frame/frame.h"
#include "engine/text/fonts.h"
#include "engine/text/shaped_text.h"
#include "engine/window/application.h"
#include "engine/window/screen.h"
#include "engine/world.h"
#include "toolkit/debug/gui_drawer.h"

namespace App {

using namespace Engine;

namespace {
GlyphPicture DrawBall()
{
    // Shaping the character as text yields its glyph in the emoji font, by which it can be drawn.
    auto& emoji = Fonts::Installed().Emoji();
    return emoji.Draw(Shape(PlainText("⚽", {}), emoji, emoji).paragraphs[0].runs[0].glyphs[0].glyph, 128);
}
}  // namespace

Display::Display(Vector2 size, Window::Kind kind) : window_("Pellaro", size, kind)
{
    if (kind == Window::Kind::Visible) window_.SetIcon(DrawBall());
}

Display::~Display() = default;

void Display::DrawAll()
{
    auto& canvases = Canvases::Current();
    renderer_.DrawPictures();
    if (!canvases.IsScreenHidden()) renderer_.DrawScreen();
    // Later drawings cover earlier ones: canvases lie over the screen, the developers' GUI over
    // both.
    canvases.Draw();
    if (!Tarnwick::GuiDrawer::HasGui()) return;
    if (!gui_) gui_.emplace();
    gui_->Draw(&Tarnwick::GuiDrawer::DrawGui);
}

void Display::Run()
{
    auto& world = World::Current();
    Action<void()> draw(this, &Display::DrawAll);
    world.frame.Join(Moment::Drawing, draw);
    // Events are read before the check, so that a request to quit takes effect without another
    // frame.
    for (window_.ReadEvents(); !world.application.HasQuit(); window_.ReadEvents()) {
        world.Step();
        window_.Present();
    }
    // The world outlives the display, so it must not keep the call.
    world.frame.Leave(Moment::Drawing, draw);
}

Picture Display::Draw()
{
    DrawAll();
    auto size = Screen::Current().Size();
    return RenderTarget::ReadWindow(static_cast<int>(size.x), static_cast<int>(size.y));
}

}  // namespace App
