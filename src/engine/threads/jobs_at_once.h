#pragma once

namespace Engine {

// As long as this lives, jobs for the workers run at once, on the thread that posts them: a run with the same input repeats itself, frame
// by frame.
class JobsAtOnce {
public:
    JobsAtOnce();
    JobsAtOnce(const JobsAtOnce&) = delete;
    JobsAtOnce& operator=(const JobsAtOnce&) = delete;
    ~JobsAtOnce();
};

}  // namespace Engine
