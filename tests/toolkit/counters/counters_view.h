#pragma once
#include "tests/toolkit/counters/counters_facade.h"
#include "toolkit/view_pools/view_pool_handler.h"

namespace Tarnwick::Pellaro::Counters {

class CounterRow : public Engine::Component {
public:
    void Setup(CounterFacade& counter) { counter.Count().Subscribe({shown_, this, &CounterRow::Show}, withCall); }
    void OnDisabled() override { shown_.End(); }
    int Count() const { return count_; }

private:
    void Show(int count) { count_ = count; }  // a row on a canvas would write it into its label

    Engine::Subscriptions shown_;  // what it follows while it is shown
    int count_ = 0;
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
        counters_->All().SubscribeAdd({shown_, this, &CountersView::Add});
    }
    void OnDisabled() override
    {
        shown_.End();
        rows_->Reset();
    }
    const std::vector<Engine::Handle<CounterRow>>& Rows() const { return rows_->AllElements(); }

private:
    void Add(CounterFacade* counter) { rows_->Spawn().Setup(*counter); }

    CountersFacade* counters_ = nullptr;
    std::optional<ViewPoolHandler<CounterRow>> rows_;
    Engine::Subscriptions shown_;
    Engine::Handle<CounterRow> _rowTemplate;

public:
    FIELDS(CountersView, _rowTemplate)
};

}  // namespace Tarnwick::Pellaro::Counters
