#pragma once
#include "engine/actions/signal.h"

namespace Halvene {

// A signal under the names that the framework's services use.
template <class... Arguments> class Event : private Engine::Signal<Arguments...> {
    using Signal = Engine::Signal<Arguments...>;

public:
    using Handler = typename Signal::Listener;
    void Subscribe(Handler handler) { this->Join(std::move(handler)); }
    void Unsubscribe(const Handler& handler) { this->Leave(handler); }
    using Signal::IsHeard;  // whether there are subscribers
    void Raise(Arguments... arguments) const { Signal::Raise(arguments...); }
};

}  // namespace Halvene
