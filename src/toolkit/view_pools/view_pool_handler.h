// The copies of one template that a screen shows under one parent. They come from the template's pool, and are destroyed with it when the
// game's state changes:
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
    // In spawning order. Copies that were destroyed with their pool remain as empty handles until the next spawn.
    const std::vector<Engine::Handle<T>>& AllElements() const { return elements_; }

    T& Spawn()
    {
        RegisterPool();  // the previous pool may have ended with the game state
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
    // Replaces all copies with one for each item, in order: rows_.Fill(shop.Offers(), &OfferRow::Setup).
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
    void Reset()  // returns all copies to the pool
    {
        for (auto& element : std::exchange(elements_, {}))
            if (element) facade_.ReleaseObject(element);
    }
    template <class Action> void Reset(Action despawn)  // first calls `despawn` on each copy
    {
        for (auto& element : std::vector(elements_))
            if (element) despawn(*element);
        Reset();
    }
    T* GetFirstInHierarchy() const  // null if there are no copies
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
