// Runs one flow at a time: a new one ends the previous one, wherever that waits.
//
//     void Hint::Show(std::string text) { showing_.Start(this, &Hint::FadeInAndOut, std::move(text)); }
//     Engine::LatestFlow showing_;
#pragma once
#include "engine/flows/task.h"

namespace Engine {

class LatestFlow {
public:
    template <class Owner, class Base, class... Parameters, class... Arguments>
    void Start(Owner* owner, Task<> (Base::*flow)(Parameters...), Arguments&&... arguments)
    {
        End();
        auto start = starts_;
        auto task = (owner->*flow)(std::forward<Arguments>(arguments)...);
        if (start == starts_) flow_ = task.state_;
        else task.state_->End();  // the flow itself has started another one or called End
        std::move(task).Forget();
    }
    void End()
    {
        ++starts_;
        if (auto last = std::exchange(flow_, {}).lock()) last->End();
    }
    bool IsRunning() const
    {
        auto flow = flow_.lock();
        return flow && !flow->IsOver();
    }

private:
    std::weak_ptr<Flow> flow_;
    unsigned starts_ = 0;
};

}  // namespace Engine
