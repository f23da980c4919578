#pragma once
#include <atomic>

namespace Engine {

// While this exists, jobs for the workers run at once, on the thread that posts them, so that the same input always gives the same frames.
class JobsAtOnce {
public:
    JobsAtOnce() { isThere_ = true; }
    JobsAtOnce(const JobsAtOnce&) = delete;
    JobsAtOnce& operator=(const JobsAtOnce&) = delete;
    ~JobsAtOnce() { isThere_ = false; }
    static bool IsThere() { return isThere_; }

private:
    static inline std::atomic<bool> isThere_ = false;
};

}  // namespace Engine
