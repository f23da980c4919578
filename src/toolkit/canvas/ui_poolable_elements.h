// Copies of a template under one parent, for a view that shows a varying number of them. Unlike those of a ViewPoolHandler, they belong to
// the view and need no pools:
//     rows_.Reset();
//     for (auto& offer : offers) rows_.GetInstance().Setup(offer);
#pragma once
#include "engine/log/console.h"
#include "engine/templates/instantiate.h"
#include "toolkit/objects/sibling_place.h"

#include <algorithm>
#include <deque>

namespace Tarnwick::inline Ui {

template <class T> class UiPoolableElements {
public:
    UiPoolableElements(T& original, Engine::Object& parent, int initialSize = 0) : original_(original), parent_(parent)
    {
        while (initialSize-- > 0) unused_.push_back(Engine::Instantiate(*original_, parent_.Get()));
    }

    T& GetInstance(SiblingPlace place = SiblingPlace::Unchanged)  // active
    {
        Engine::Handle<T> element;
        while (!element && !unused_.empty()) {
            element = std::move(unused_.front());
            unused_.pop_front();
        }
        if (!element) element = Engine::Instantiate(*original_, parent_.Get());
        used_.push_back(element);
        auto& object = element->GetObject();
        if (place != SiblingPlace::Unchanged)
            object.SetSiblingIndex(place == SiblingPlace::First ? 0 : static_cast<int>(object.Parent()->Children().size()));
        object.SetActive(true);
        return *element;
    }
    void Despawn(T& instance)
    {
        auto place = std::ranges::find(used_, Engine::Handle<T>(instance));
        if (place == used_.end()) return Engine::Console::Error("Trying to despawn not used element. Returning");
        instance.GetObject().SetActive(false);
        unused_.push_back(std::move(*place));
        used_.erase(place);
    }
    void Reset()  // takes back all copies and returns them to their parent
    {
        for (auto& element : std::exchange(used_, {})) {
            if (!element) continue;
            element->GetObject().SetActive(false);
            if (element->GetObject().Parent() != parent_.Get()) element->GetObject().SetParent(parent_.Get());
            unused_.push_back(std::move(element));
        }
    }
    const std::vector<Engine::Handle<T>>& UsedElements() const { return used_; }  // in the order of GetInstance calls

private:
    Engine::Handle<T> original_;
    Engine::Handle<Engine::Object> parent_;
    std::deque<Engine::Handle<T>> unused_;
    std::vector<Engine::Handle<T>> used_;
};

}  // namespace Tarnwick::inline Ui
