// Creates the facades of single items (a card, an offer, a talent), each with its own container, and forwards hooks such as Tick to them:
//
//     class CardFactory : public KernelFactory<CardCreateData, CardFacade> {
//         using KernelFactory::KernelFactory;
//         void Install(Engine::Container& card) override { card.Bind<CardModel>(); }
//     };
//
// Classes bound there can take the item's create data in their constructor: CardModel(const CardCreateData& data).
#pragma once
#include "engine/container/kernel.h"
#include "engine/log/guard.h"

namespace Tarnwick {

template <class CreateData, class Facade>
class KernelFactory : public Engine::ITickable,
                      public Engine::IFixedTickable,
                      public Engine::ILateTickable,
                      public Engine::IDisposable,
                      public Engine::ILateDisposable {
public:
    explicit KernelFactory(Engine::Container& container) : container_(container) {}

    // The item is initialized at once and lives as long as the factory.
    Facade& Create(CreateData data)
    {
        auto facade = container_.MakeModule<Facade>([&](Engine::Container& item) {
            item.Bind<CreateData>().FromInstance(std::make_shared<CreateData>(std::move(data)));
            Install(item);
        });
        facades_.push_back(facade);
        facade->Initialize();
        return *facade;
    }

    void Tick() override { ForAll(&Engine::Kernel::Tick); }
    void FixedTick() override { ForAll(&Engine::Kernel::FixedTick); }
    void LateTick() override { ForAll(&Engine::Kernel::LateTick); }
    void Dispose() override
    {
        ForAll(&Engine::Kernel::Dispose);
        for (auto& facade : facades_) facade->Retire();
    }
    void LateDispose() override { ForAll(&Engine::Kernel::LateDispose); }

protected:
    virtual void Install(Engine::Container& item) = 0;

private:
    void ForAll(void (Engine::Kernel::*hook)())  // including those created meanwhile
    {
        for (std::size_t i = 0; i < facades_.size(); ++i) Engine::Guarded([&] { (facades_[i].get()->*hook)(); });
    }

    Engine::Container& container_;
    std::vector<std::shared_ptr<Facade>> facades_;
};

}  // namespace Tarnwick
