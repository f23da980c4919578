// The subscriptions that end together. Those of a component, a facade or a system end with it; a part of them that ends earlier is a
// member of its own:
//
//     void Setup(CardFacade& card) { card.Level().Subscribe({shown_, this, &CardRow::ShowLevel}, withCall); }
//     void OnDisabled() override { shown_.End(); }
//     Engine::Subscriptions shown_;
//
// It knows nothing of what they watch, so that may end first.
#pragma once
#include <memory>
#include <utility>

namespace Engine {

class Subscriptions {
public:
    Subscriptions() = default;
    Subscriptions(const Subscriptions&) {}  // a copy starts without any
    Subscriptions& operator=(const Subscriptions&) { return *this; }
    ~Subscriptions() { End(); }

    void End()  // new ones may follow
    {
        if (auto last = std::exchange(last_, nullptr)) *last = false;
    }
    void EndForGood()
    {
        static const auto over = std::make_shared<bool>(false);
        End();
        last_ = over;
    }

private:
    template <class Signature> friend class Action;
    std::shared_ptr<const bool> AreOn() const
    {
        if (!last_) last_ = std::make_shared<bool>(true);
        return last_;
    }
    mutable std::shared_ptr<bool> last_;  // whether those that were made since the last end are on; none when there are none
};

}  // namespace Engine
