/*
 * Keeps the registered debug callbacks in one program-wide set, created on first use, so systems
 * can register before a drawer exists. GuiDrawer raises them for the interface and for each
 * camera, while GizmosDrawer draws shapes that were queued in the current frame.
 */
#include "toolkit/debug/gui_drawer.h"

#include "engine/actions/signal.h"
#include "engine/scenes/scenes.h"
#include "engine/time/clock.h"

namespace Tarnwick::inline Utilities {

namespace {
struct Registered {
    Engine::Signal<> gui;
    Engine::Signal<Gizmos&> gizmos;
    std::vector<GuiDrawer*> drawers;  // active ones; the first one draws for all
};
Registered& All()
{
    static Registered all;
    return all;
}
template <class Signal, class Action> void JoinOnce(Signal& signal, Action action)
{
    // Leaving first keeps an action that is registered twice from being called twice.
    signal.Leave(action);
    signal.Join(std::move(action));
}
}  // namespace

void GuiDrawer::RegisterOnGui(Engine::Action<void()> action) { JoinOnce(All().gui, std::move(action)); }
void GuiDrawer::UnRegisterOnGui(const Engine::Action<void()>& action) { All().gui.Leave(action); }
void GuiDrawer::RegisterOnGizmos(Gizmos::Drawing action) { JoinOnce(All().gizmos, std::move(action)); }
void GuiDrawer::UnRegisterOnGizmos(const Gizmos::Drawing& action) { All().gizmos.Leave(action); }

bool GuiDrawer::HasGui() { return !All().drawers.empty() && All().gui.IsHeard(); }
void GuiDrawer::DrawGui() { All().gui.Raise(); }

void GuiDrawer::OnEnabled()
{
    Flat::OnEnabled();
    All().drawers.push_back(this);
}

void GuiDrawer::OnDisabled()
{
    Flat::OnDisabled();
    std::erase(All().drawers, this);
}

void GuiDrawer::Draw(Engine::FlatQuads& quads, const Engine::Eye& eye)
{
    Gizmos gizmos(quads, eye);
    // When several drawers are enabled, only the first raises the signal, or the shapes would be
    // drawn once for each of them.
    if (All().drawers.front() == this) All().gizmos.Raise(gizmos);
}

GizmosDrawer& GizmosDrawer::Instance()
{
    static Engine::Handle<GizmosDrawer> shared;
    if (!shared) shared = Engine::Scenes::Current().Lasting().Add("GizmosDrawer").Add<GizmosDrawer>();
    return *shared;
}

void GizmosDrawer::DrawGizmos(Gizmos::Drawing drawAction)
{
    auto now = Engine::Clock::Current().FrameCount();
    // The first shape of a new frame discards those of an earlier one.
    if (std::exchange(frame_, now) != now) queue_.clear();
    queue_.push_back(std::move(drawAction));
}

void GizmosDrawer::Draw(Engine::FlatQuads& quads, const Engine::Eye& eye)
{
    Gizmos gizmos(quads, eye);
    // The queue isn't emptied after drawing, since another camera may draw it in the same frame.
    // The frame test hides old shapes when nothing new was queued.
    if (frame_ == Engine::Clock::Current().FrameCount())
        for (auto& draw : queue_) Engine::Guarded([&] { draw(gizmos); });
}

}  // namespace Tarnwick::inline Utilities
