#pragma once
#include <atomic>

namespace Engine {

// As long as this lives, jobs for the workers run at once, on the thread that posts them: a run with the same input repeats itself, frame
// by frame.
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
