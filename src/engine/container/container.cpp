/*
 * Keeps bindings by type and creates their objects on first use. All types that one binding serves
 * share a Source, which remembers the finished object, while made_ holds it until the container
 * goes. Look-ups try this container, then its neighbours, then the parent. Start creates the eager
 * objects before it starts the hooks.
 */
#include "engine/container/container.h"

#include "engine/actions/at_end.h"
#include "engine/description/names.h"

#include <fmt/format.h>

#include <stdexcept>

namespace Engine {

Container::Container(Container* parent) : parent_(parent) {}

Container::~Container()
{
    // The hooks run while made_ still holds its objects, so they can use one another.
    hooks_.Dispose();
    hooks_.LateDispose();
    // An object enters made_ once its constructor is done, so whatever that constructor asked for
    // is further to the front and is released later.
    while (!made_.empty()) {
        auto last = std::move(made_.back());
        made_.pop_back();
    }
}

void* Container::Source::Get(Container& container)
{
    if (object) return object;
    // Reached when a constructor asks, directly or through others, for the object being made;
    // without this check, the calls would never end.
    if (making) throw std::logic_error(fmt::format("{} depends on itself", FullName(*type)));
    if (!make) throw std::logic_error(fmt::format("{} is bound without a way to create it", FullName(*type)));
    making = true;
    AtEnd made([this] { making = false; });
    return object = container.Keep(make(container));
}

std::shared_ptr<Container::Source> Container::SourceOf(const std::type_info& type, Lifetime lifetime)
{
    // A cached source isn't recorded in singles_, so each binding gets its own object, whereas
    // single bindings of a class find the same source again.
    if (lifetime == Lifetime::Cached) return std::make_shared<Source>(&type);
    auto& source = singles_[type];
    if (!source) source = std::make_shared<Source>(&type);
    return source;
}

void Container::AddBinding(std::type_index type, std::shared_ptr<Source> source, void* (*cast)(void*))
{
    auto& bindings = bindings_[type];
    // Binding a single class twice would otherwise make FindOwn return its object twice.
    for (auto& binding : bindings)
        if (binding.source == source) return;
    bindings.push_back({std::move(source), cast});
}

void* Container::FindFirstOwn(std::type_index type)
{
    auto found = bindings_.find(type);
    if (found == bindings_.end()) return nullptr;
    auto binding = found->second.front();  // a copy, since creating the object may add bindings
    return binding.cast(binding.source->Get(*this));
}

void* Container::Find(std::type_index type)
{
    for (auto* container = this; container; container = container->parent_) {
        if (void* object = container->FindFirstOwn(type)) return object;
        for (auto* neighbour : container->neighbours_)
            if (void* object = neighbour->FindFirstOwn(type)) return object;
    }
    return nullptr;
}

std::vector<void*> Container::FindOwn(std::type_index type)
{
    std::vector<void*> objects;
    auto found = bindings_.find(type);
    if (found == bindings_.end()) return objects;
    // Walks over a copy, since creating an object may add bindings and move the vector's elements.
    for (auto& binding : std::vector(found->second)) objects.push_back(binding.cast(binding.source->Get(*this)));
    return objects;
}

std::vector<void*> Container::FindAll(std::type_index type)
{
    for (auto* container = this; container; container = container->parent_) {
        if (auto objects = container->FindOwn(type); !objects.empty()) return objects;
        for (auto* neighbour : container->neighbours_)
            if (auto objects = neighbour->FindOwn(type); !objects.empty()) return objects;
    }
    return {};
}

void* Container::Keep(std::shared_ptr<void> object)
{
    made_.push_back(std::move(object));
    return made_.back().get();
}

void Container::Start()
{
    MakeEager();
    hooks_.Start(*this);
}

void Container::MakeEager()
{
    // Creating an object may add to eager_, so this counts by index, which also reaches the
    // additions, and holds its own pointer to the source. Objects that already exist aren't made
    // again.
    for (std::size_t i = 0; i < eager_.size(); ++i) std::shared_ptr(eager_[i])->Get(*this);
}

void Container::ThrowUnbound(const std::type_info& type, const std::type_info* asking)
{
    throw std::logic_error(fmt::format("nothing is bound for {}{}", FullName(type), asking ? ", asked for by " + FullName(*asking) : ""));
}

}  // namespace Engine
