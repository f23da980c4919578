// Cancels flows from outside: a flow's owner holds the source, the flow reads the token.
#pragma once
#include <functional>
#include <initializer_list>
#include <memory>
#include <stdexcept>

namespace Engine {

// Thrown by waits that are cancelled.
class CancelledError : public std::runtime_error {
public:
    CancelledError() : std::runtime_error("the operation was cancelled") {}
};

class CancellationToken {
public:
    struct State;
    // Keeps a clean-up registered for as long as it lives.
    class [[nodiscard]] Registration {
    public:
        Registration() = default;
        Registration(std::weak_ptr<State> state, int number) : state_(std::move(state)), number_(number) {}
        Registration(Registration&& other) noexcept : state_(std::move(other.state_)), number_(other.number_) {}
        Registration& operator=(Registration&& other) noexcept;
        ~Registration() { Release(); }
        void Release();

    private:
        std::weak_ptr<State> state_;
        int number_ = 0;
    };

    CancellationToken() = default;  // never cancelled
    explicit CancellationToken(std::shared_ptr<State> state) : state_(std::move(state)) {}

    bool IsCancelled() const;
    void ThrowIfCancelled() const;
    // The clean-up runs inside Cancel, latest first, or at once if the token is already cancelled.
    Registration OnCancel(std::function<void()> cleanUp) const;

private:
    std::shared_ptr<State> state_;
};

class CancellationSource {
public:
    CancellationSource();
    // Cancelled as soon as any of the tokens is.
    CancellationSource(std::initializer_list<CancellationToken> linked);
    CancellationSource(CancellationSource&&) noexcept = default;
    CancellationSource& operator=(CancellationSource&&) noexcept = default;
    ~CancellationSource();  // does not cancel its tokens

    void Cancel();  // runs every clean-up even if one throws, then rethrows the first error
    bool IsCancelled() const { return token_.IsCancelled(); }
    const CancellationToken& Token() const { return token_; }

private:
    std::shared_ptr<CancellationToken::State> state_;
    CancellationToken token_;
};

}  // namespace Engine
