/*
 * Combines the progress of nested operations into one value. Each progress owns at most one
 * subprogress, whose value counts in proportion to its magnitude, and Publish carries changes up
 * to the root, whose events the tracker passes on. The first registered operation becomes the root
 * and later ones nest in the deepest one, so they should be unregistered in reverse order: ending
 * one destroys all that is nested in it.
 */
#include "presentation/states/operation_progress.h"

#include "framework/log/log.h"

#include <algorithm>
#include <cmath>
#include <utility>

namespace Halvene::States {

namespace {
constexpr float tolerance = 1e-5f;  // equal shares seldom add up to exactly 1

// The tolerance is relative, so starting from 0 even a tiny step counts as a change.
bool IsAbout(float a, float b) { return std::abs(a - b) <= 1e-6f * std::max(std::abs(a), std::abs(b)); }

float WithinBounds(float value, const char* complaint)
{
    if (value < -tolerance || value > 1 + tolerance) Log::WarningFormat("{0} {1}", complaint, value);
    // Rounds a sum such as 0.999995 to exactly 1, without which SetProgress would not raise
    // Completed.
    return std::abs(value - 1) <= tolerance ? 1 : std::clamp(value, 0.0f, 1.0f);
}
}  // namespace

float CumulativeProgress::Progress() const
{
    // With 0.4 done and a subprogress of magnitude 0.4 that is half finished, this gives 0.6.
    return subprogress_ ? progress_ + subprogress_->Progress() * subprogressMagnitude_ : progress_;
}

void CumulativeProgress::SetProgress(float progress)
{
    if (subprogress_) return Log::Warning("Cannot increase progress while subprogress is active.");
    progress = WithinBounds(progress, "Progress cannot be less than 0.0 or more than 1.0. Passed progress:");
    // Also keeps Completed from being raised again when 1 is set twice.
    if (IsAbout(progress, progress_)) return;
    progress_ = progress;
    Publish();
    if (progress_ >= 1) Completed.Raise();
}

void CumulativeProgress::Publish()
{
    if (IsAbout(Progress(), cumulativeProgress_)) return;
    cumulativeProgress_ = Progress();
    // Parents come first, so listeners of the root hear of a change before those of the
    // subprogress.
    if (parent_) parent_->Publish();
    ChangedTo.Raise(cumulativeProgress_);
}

CumulativeProgress& CumulativeProgress::StartSubprogress(float magnitude)
{
    // A subprogress that is still running is ended first and counts as fully done.
    FinishSubprogress();
    subprogressMagnitude_ =
        WithinBounds(magnitude, "Subprogress magnitude inside cumulative progress requires value between 0.0 and 1.0. Passed value:");
    subprogress_ = std::make_unique<CumulativeProgress>(this);
    return *subprogress_;
}

void CumulativeProgress::FinishSubprogress()
{
    // The pointer is emptied before advancing, because progress cannot be set while a subprogress
    // is active. The whole magnitude is added, however far the subprogress got.
    if (std::exchange(subprogress_, nullptr)) Advance(subprogressMagnitude_);
}

CumulativeProgress& OperationsProgressTracker::RegisterOperation()
{
    if (root_) return root_->Deepest().StartSubprogress(TakeNextMagnitude());
    root_ = std::make_unique<CumulativeProgress>();
    root_->ChangedTo.Subscribe({&ProgressChangedTo, &Event<float>::Raise});
    root_->Completed.Subscribe({&OperationCompleted, &Event<>::Raise});
    return *root_;
}

void OperationsProgressTracker::UnregisterOperation(CumulativeProgress& operation)
{
    // Either way the operation is destroyed here, so the caller's reference must not be used
    // afterwards.
    if (auto* parent = operation.ParentProgress()) parent->FinishSubprogress();
    else root_ = nullptr;
}

void OperationsProgressTracker::SetNextSuboperationMagnitude(float magnitude)
{
    if (nextSuboperationMagnitude_ > 0) Log::Warning(R"(Previous value of "NextSuboperationMagnitude" was not consumed!)");
    nextSuboperationMagnitude_ = magnitude;
}

float OperationsProgressTracker::TakeNextMagnitude()
{
    if (nextSuboperationMagnitude_ <= 0) Log::Warning("Next suboperation magnitude was not set! Progress won't be viewed properly!");
    // Resets the magnitude so that it applies to one operation only. If none was set, the
    // operation gets 0 and does not move the total.
    return std::exchange(nextSuboperationMagnitude_, 0.0f);
}

}  // namespace Halvene::States
