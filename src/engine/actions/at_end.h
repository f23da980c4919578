#pragma once
#include "engine/log/guard.h"

#include <utility>

namespace Engine {

// Calls something when its scope ends, whatever the reason: also after an error, or when a flow is ended while it waits.
//
//     isClaiming_ = true;
//     AtEnd claimed([this] { isClaiming_ = false; });
template <class Callback> class AtEnd {
public:
    explicit AtEnd(Callback callback) : callback_(std::move(callback)) {}
    AtEnd(const AtEnd&) = delete;
    AtEnd& operator=(const AtEnd&) = delete;
    ~AtEnd() { Guarded(callback_); }

private:
    Callback callback_;
};

}  // namespace Engine
