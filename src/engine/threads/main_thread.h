// The way back to the main thread, on which all game logic runs.
#pragma once
#include <atomic>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

namespace Engine {

class MainThread {
public:
    MainThread() : id_(std::this_thread::get_id()) {}
    static MainThread& Current();

    bool IsHere() const { return std::this_thread::get_id() == id_; }
    void Post(std::function<void()> callback);  // from any thread; runs in the next drain
    void Drain();                               // an error in one callback is logged; what is posted meanwhile waits for the next drain

private:
    std::thread::id id_;
    std::mutex mutex_;
    std::vector<std::function<void()>> callbacks_;
};

}  // namespace Engine
