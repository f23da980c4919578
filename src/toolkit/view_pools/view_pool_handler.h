// The copies of one template that one screen shows, below one parent. They come from the pool of that template and go back there, at the
// latest when the game's state changes:
//     ViewPoolHandler<OfferRow> rows_{pools, *_rowTemplate, *_rowParent};
#pragma once
#include "toolkit/objects/sibling_place.h"
#include "toolkit/view_pools/view_pool_facade.h"

#include <algorithm>
#include <functional>

namespace Tarnwick {

template <class T> class ViewPoolHandler {
public:
    ViewPoolHandler(ViewPoolFacade& facade, T& templateComponent, Engine::Object& parent)
        : facade_(facade),
          template_(templateComponent),
          parent_(parent)
    {
        RegisterPool();
    }

    Engine::Object* Parent() const { return parent_.Get(); }
    // In the order of spawning; those that ended with their pool stay as empty handles until the next one is spawned.
    const std::vector<Engine::Handle<T>>& AllElements() const { return elements_; }

    T& Spawn()
    {
        RegisterPool();  // the last one may have gone with the game state
        std::erase(elements_, nullptr);
        auto& element = facade_.SpawnObject(*template_);
        auto& object = element.GetObject();
        if (parent_ && object.Parent() != parent_.Get()) object.SetParent(parent_.Get(), Engine::Placement::KeepLocal);
        elements_.push_back(element);
        return element;
    }
    T& Spawn(SiblingPlace place)
    {
        auto& element = Spawn();
        auto& object = element.GetObject();
        object.SetSiblingIndex(place == SiblingPlace::First ? 0 : static_cast<int>(object.Parent()->Children().size()));
        return element;
    }
    // A copy for each item, in their order: rows_.Fill(shop.Offers(), &OfferRow::Setup).
    template <class Items, class Setup> void Fill(Items&& items, Setup setup)
    {
        Reset();
        for (auto&& item : items) std::invoke(setup, Spawn(SiblingPlace::Last), item);
    }
    void Despawn(T& element)
    {
        if (auto found = std::ranges::find(elements_, Engine::Handle<T>(element)); found != elements_.end()) elements_.erase(found);
        facade_.ReleaseObject(element);
    }
    void Reset()  // takes all back
    {
        for (auto& element : std::exchange(elements_, {}))
            if (element) facade_.ReleaseObject(element);
    }
    template <class Action> void Reset(Action despawn)  // calls it on each one before
    {
        for (auto& element : std::vector(elements_))
            if (element) despawn(*element);
        Reset();
    }
    T* GetFirstInHierarchy() const  // none when there are none
    {
        T* first = nullptr;
        for (auto& element : elements_)
            if (element && (!first || element->GetObject().SiblingIndex() < first->GetObject().SiblingIndex())) first = element.Get();
        return first;
    }

private:
    void RegisterPool() { facade_.RegisterPool(template_->GetObject(), 1, ViewPoolScope::GameState, true, parent_.Get()); }

    ViewPoolFacade& facade_;
    Engine::Handle<T> template_;
    Engine::Handle<Engine::Object> parent_;
    std::vector<Engine::Handle<T>> elements_;
};

}  // namespace Tarnwick
