#pragma once
#include "engine/log/guard.h"

#include <utility>

namespace Engine {

// Does something when its scope ends, however that comes: also by an error, or because a flow is ended where it waits.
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
