#pragma once
#include "screens/tutorials/targets/tutorial_target.h"

namespace Tarnwick::Pellaro::Tutorial {

// A target that code creates somewhere below this object. It counts until its lesson is completed.
class FoundTarget : public TutorialTarget {
protected:
    explicit FoundTarget(TutorialId lesson) : lesson_(lesson) {}
    virtual Engine::Object* Search() const = 0;

private:
    Engine::Object* FindElement() final
    {
        if (IsCompleted(lesson_)) return nullptr;
        if (!found_ || !found_->IsActive()) found_ = Search();
        return found_.Get();
    }

    const TutorialId lesson_;
    Engine::Handle<Engine::Object> found_;  // may change when a list is refilled
};

}  // namespace Tarnwick::Pellaro::Tutorial
