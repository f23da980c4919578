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
    void Post(std::function<void()> callback);  // thread-safe; the callback runs in the next Drain
    void Drain();                               // logs errors in callbacks; those posted meanwhile wait for the next Drain

private:
    std::thread::id id_;
    std::mutex mutex_;
    std::vector<std::function<void()>> callbacks_;
};

}  // namespace Engine
