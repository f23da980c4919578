// Subscriptions that end together. Those of a component, facade or system end with it; if some should end earlier, add a member for them:
//
//     void Setup(CardFacade& card) { card.Level().Subscribe({shown_, this, &CardRow::ShowLevel}, withCall); }
//     void OnDisabled() override { shown_.End(); }
//     Engine::Subscriptions shown_;
//
// It holds no reference to what they watch, which may therefore be destroyed first.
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

    void End()  // new ones can be added afterwards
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
    mutable std::shared_ptr<bool> last_;  // true until the subscriptions made since the last End are ended; null if there are none
};

}  // namespace Engine
