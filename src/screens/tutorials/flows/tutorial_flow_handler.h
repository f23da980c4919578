// A lesson that leads the player through the game's screens, step by step. It belongs to their scene and starts again with it until the
// player has completed it. Whatever a step does to the screen ends with the step, even if the scene is unloaded in between.
//
//     Engine::Task<> OpenChestTutorial::Run()
//     {
//         co_await WaitUntil([this] { return IsThere(ShopTab); }, {});
//         co_await PointAt(ShopTab, [this] { return IsThere(ShopOpenChestButton); });
//         …
//         Complete();
//     }
#pragma once
#include "screens/tutorials/tutorial_facade.h"
#include "toolkit/waits/task_waits.h"

namespace Tarnwick::Pellaro::Tutorial {

// Whether an event has fired since this was created.
class Happening {
public:
    template <class Event> explicit Happening(const Event& event)
    {
        event.Subscribe({watched_, [this] { hasCome_ = true; }});
    }
    Happening(const Happening&) = delete;
    Happening& operator=(const Happening&) = delete;
    explicit operator bool() const { return hasCome_; }

private:
    bool hasCome_ = false;
    Engine::Subscriptions watched_;
};

class TutorialFlowHandler : public Engine::IInitializable {
public:
    void Initialize() override
    {
        if (!tutorials_.IsTutorialDisabled() && !IsLearned()) Run().Forget();
    }

protected:
    TutorialFlowHandler(TutorialId id, TutorialFacade& tutorials) : id_(id), tutorials_(tutorials) {}

    virtual Engine::Task<> Run() = 0;

    bool IsLearned() const { return IsCompleted(id_); }
    bool IsCompleted(TutorialId lesson) const { return tutorials_.IsTutorialCompleted(lesson); }
    bool IsThere(TutorialTargetId target) const { return tutorials_.TargetsService().IsAvailable(target).Value(); }
    bool WasTapped(TutorialTargetId target) const { return tutorials_.TargetsService().WasTapped(target); }  // since pointing began
    Engine::Task<> PointAt(TutorialTargetId target, std::function<bool()> end);
    void TellStep(int step) { tutorials_.FireTutorialStepCompleted({step}); }  // for analytics
    void Complete() { tutorials_.MarkTutorialCompleted(id_); }

private:
    const TutorialId id_;
    TutorialFacade& tutorials_;
};

}  // namespace Tarnwick::Pellaro::Tutorial
