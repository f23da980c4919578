// How far a piece of work with nested parts has come: a switch of states loads scenes, each of which has a progress of its own.
#pragma once
#include "framework/primitives/event.h"

#include <memory>

namespace Halvene::States {

// From 0 to 1. One part of the work at a time can have a share of it.
class CumulativeProgress {
public:
    explicit CumulativeProgress(CumulativeProgress* parent = nullptr) : parent_(parent) {}
    CumulativeProgress(const CumulativeProgress&) = delete;
    CumulativeProgress& operator=(const CumulativeProgress&) = delete;

    float Progress() const;            // with what the part has done of its share
    void SetProgress(float progress);  // not while a part is at work
    void Advance(float share) { SetProgress(progress_ + share); }

    CumulativeProgress& StartSubprogress(float magnitude);  // lives until it is finished or the next one starts
    void FinishSubprogress();                               // its whole share is done, however far it came

    CumulativeProgress* ParentProgress() const { return parent_; }
    CumulativeProgress& Deepest() { return subprogress_ ? subprogress_->Deepest() : *this; }

    Event<float> ChangedTo;
    Event<> Completed;

private:
    void Publish();

    CumulativeProgress* parent_;
    std::unique_ptr<CumulativeProgress> subprogress_;
    float subprogressMagnitude_ = 0;
    float progress_ = 0;            // its own
    float cumulativeProgress_ = 0;  // as last told
};

// The progress of whatever runs: an operation that begins within another one becomes a part of it.
class OperationsProgressTracker {
public:
    CumulativeProgress& RegisterOperation();
    void UnregisterOperation(CumulativeProgress& operation);
    void SetNextSuboperationMagnitude(float magnitude);  // the share of the next operation that begins within another
    float Progress() const { return root_ ? root_->Progress() : 0; }

    Event<float> ProgressChangedTo;
    Event<> OperationCompleted;

private:
    float TakeNextMagnitude();

    std::unique_ptr<CumulativeProgress> root_;  // none while nothing runs
    float nextSuboperationMagnitude_ = 0;
};

}  // namespace Halvene::States
