/*
 * Decides when a flow may resume or be destroyed. A waiting flow is destroyed at once, and its
 * promise then calls Detach to leave the owner's list. One on the call stack is only marked, and
 * goes at its next wait or in Leave.
 */
#include "engine/flows/flow.h"

#include "engine/flows/cancellation.h"
#include "engine/log/console.h"

namespace Engine {

std::coroutine_handle<> Waiter::Enter() const
{
    // wait_ rises with each wait, so a waiter from an earlier one gets a handle that does nothing.
    if (!flow_->handle_ || flow_->running_ || flow_->ended_ || flow_->wait_ != wait_) return std::noop_coroutine();
    flow_->running_ = true;
    return flow_->handle_;
}

void Flow::End()
{
    ended_ = true;
    if (running_ || !handle_) return;
    // Keeps the locals being destroyed from resuming this flow or destroying it again.
    running_ = true;
    handle_.destroy();
}

void Flow::Leave()
{
    running_ = false;
    if (ended_) handle_.destroy();
}

bool Flow::IsRooted() const { return owner_ == &TaskOwner::Root(); }

void Flow::Detach()
{
    handle_ = nullptr;
    if (owner_) owner_->Remove(*this);
}

void TaskOwner::Add(Flow& flow)
{
    flow.owner_ = this;
    flow.next_ = first_;
    if (first_) first_->previous_ = &flow;
    first_ = &flow;
}

void TaskOwner::Remove(Flow& flow)
{
    (flow.previous_ ? flow.previous_->next_ : first_) = flow.next_;
    if (flow.next_) flow.next_->previous_ = flow.previous_;
    flow.owner_ = nullptr;
    flow.previous_ = flow.next_ = nullptr;
}

void TaskOwner::EndTasks()
{
    // Marked first, so that no flow resumes while the locals of another are being destroyed.
    for (auto* flow = first_; flow; flow = flow->next_) flow->ended_ = true;
    while (first_) {
        Flow& flow = *first_;
        // End leaves a running flow in the list, so without this the loop would not finish.
        Remove(flow);
        flow.End();
    }
}

TaskOwner& TaskOwner::Root()
{
    static TaskOwner root;
    return root;
}

void ReportUnobservedError(const std::exception_ptr& error) noexcept
{
    try {
        std::rethrow_exception(error);
    } catch (const CancelledError&) {  // a cancellation is not an error
    } catch (...) {
        Console::Error(DescribeError(error));
    }
}

}  // namespace Engine
