#pragma once
#include "tests/toolkit/counters/counters_facade.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::Counters {

class CounterRow : public Engine::Component {
public:
    void Setup(CounterFacade& counter)
    {
        counter_ = &counter;
        counter.Count().Subscribe({this, &CounterRow::Show}, withCall);
    }
    void OnDisabled() override
    {
        if (counter_) std::exchange(counter_, nullptr)->Count().Unsubscribe({this, &CounterRow::Show});
    }
    int Shown() const { return shown_; }

private:
    void Show(int count) { shown_ = count; }  // a row on a canvas would write it into its label

    CounterFacade* counter_ = nullptr;
    int shown_ = 0;
};

// Shows a row for each counter while it is active.
class CountersView : public Engine::Component {
public:
    void Inject(CountersFacade& counters, ViewPoolFacade& pools)
    {
        counters_ = &counters;
        rows_.emplace(pools, *_rowTemplate, GetObject());
    }
    void OnEnabled() override
    {
        for (auto* counter : counters_->All()) Add(counter);
        counters_->All().SubscribeAdd({this, &CountersView::Add});
    }
    void OnDisabled() override
    {
        counters_->All().UnsubscribeAdd({this, &CountersView::Add});
        rows_->Reset();
    }
    const std::vector<Engine::Handle<CounterRow>>& Rows() const { return rows_->AllElements(); }

private:
    void Add(CounterFacade* counter) { rows_->Spawn().Setup(*counter); }

    CountersFacade* counters_ = nullptr;
    std::optional<ViewPoolHandler<CounterRow>> rows_;
    Engine::Handle<CounterRow> _rowTemplate;

public:
    FIELDS(CountersView, _rowTemplate)
};

}  // namespace Tarnwick::Pellaro::Counters
