// The progress of work with nested parts: a switch of states loads scenes, each of which has a progress of its own.
#pragma once
#include "framework/primitives/event.h"

#include <memory>

namespace Halvene::States {

// From 0 to 1. One part of the work at a time can contribute a share of it.
class CumulativeProgress {
public:
    explicit CumulativeProgress(CumulativeProgress* parent = nullptr) : parent_(parent) {}
    CumulativeProgress(const CumulativeProgress&) = delete;
    CumulativeProgress& operator=(const CumulativeProgress&) = delete;

    float Progress() const;            // including the share of the current part
    void SetProgress(float progress);  // not while there is a current part
    void Advance(float share) { SetProgress(progress_ + share); }

    CumulativeProgress& StartSubprogress(float magnitude);  // lives until it is finished or the next one starts
    void FinishSubprogress();                               // counts its whole share as done, however far it got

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
    float cumulativeProgress_ = 0;  // as last published
};

// The progress of the running operation: one that begins within another becomes a part of it.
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

    std::unique_ptr<CumulativeProgress> root_;  // null while nothing runs
    float nextSuboperationMagnitude_ = 0;
};

}  // namespace Halvene::States
