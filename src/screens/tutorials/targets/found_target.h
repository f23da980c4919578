#pragma once
#include "screens/tutorials/targets/tutorial_target.h"

namespace Tarnwick::Pellaro::Tutorial {

// Something that code has made below it, as long as the lesson about it is not over.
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
    Engine::Handle<Engine::Object> found_;  // lists are filled anew
};

}  // namespace Tarnwick::Pellaro::Tutorial
