/*
 * Lets a source tell its tokens to stop and runs the registered clean-ups. Source and tokens share
 * one State; a Registration refers to it weakly and by number, so it can withdraw its clean-up
 * without keeping the state alive. State has no lock, so it must not be used by several threads at
 * once.
 */
#include "engine/flows/cancellation.h"

#include <map>
#include <utility>
#include <vector>

namespace Engine {

struct CancellationToken::State {
    bool cancelled = false;
    int lastNumber = 0;
    std::map<int, std::function<void()>> cleanUps;  // in the order of registration
    std::vector<Registration> links;                // of a linked source: registrations with the tokens it follows
};

namespace {
void Cancel(CancellationToken::State& state)
{
    // Further calls return here, also those made from inside a clean-up.
    if (std::exchange(state.cancelled, true)) return;
    std::exception_ptr firstError;
    while (!state.cleanUps.empty()) {
        // The last one registered runs first. It leaves the map before it runs, since it may
        // itself release registrations and so change the map.
        auto run = std::move(state.cleanUps.rbegin()->second);
        state.cleanUps.erase(std::prev(state.cleanUps.end()));
        try {
            run();
        } catch (...) {
            // A failing clean-up doesn't stop the others; the first error is thrown again after
            // the last of them.
            if (!firstError) firstError = std::current_exception();
        }
    }
    if (firstError) std::rethrow_exception(firstError);
}
}  // namespace

CancellationToken::Registration& CancellationToken::Registration::operator=(Registration&& other) noexcept
{
    std::swap(state_, other.state_);
    std::swap(number_, other.number_);
    return *this;
}

void CancellationToken::Registration::Release()
{
    // extract takes the clean-up out of the map before it is destroyed, so that its captures may
    // release other registrations as they go.
    if (auto state = state_.lock()) auto gone = state->cleanUps.extract(number_);
    state_.reset();
}

bool CancellationToken::IsCancelled() const { return state_ && state_->cancelled; }

void CancellationToken::ThrowIfCancelled() const
{
    if (IsCancelled()) throw CancelledError();
}

CancellationToken::Registration CancellationToken::OnCancel(std::function<void()> cleanUp) const
{
    if (!state_) return {};
    // Too late to register, so the clean-up runs at once and its exceptions reach the caller.
    if (state_->cancelled) {
        cleanUp();
        return {};
    }
    state_->cleanUps.emplace(++state_->lastNumber, std::move(cleanUp));
    return {state_, state_->lastNumber};
}

CancellationSource::CancellationSource() : state_(std::make_shared<CancellationToken::State>()), token_(state_) {}

CancellationSource::CancellationSource(std::initializer_list<CancellationToken> linked) : CancellationSource()
{
    for (auto& token : linked) {
        // Weak, since the followed token stores this function and would otherwise keep the linked
        // state alive. If that token is already cancelled, OnCancel calls it at once and the new
        // source starts out cancelled.
        auto follow = [weak = std::weak_ptr(state_)] {
            if (auto state = weak.lock()) Engine::Cancel(*state);
        };
        state_->links.push_back(token.OnCancel(follow));
    }
}

CancellationSource::~CancellationSource() = default;

void CancellationSource::Cancel()
{
    auto state = state_;  // a clean-up may destroy this source
    Engine::Cancel(*state);
}

}  // namespace Engine
