// All parts of a figure. Each is created with the figure and receives what its constructor asks for: other parts of the figure, or modules
// of the match.
#pragma once
#include "engine/container/container.h"

namespace Tarnwick::Pellaro::Ingame {

// A part that acts in every step of the match, in the order in which the parts are added.
struct ICharacterSystem {
    virtual ~ICharacterSystem() = default;
    virtual void Step(float seconds) = 0;
};

class CharacterParts {
public:
    explicit CharacterParts(Engine::Container& figure) : figure_(figure) {}

    // Others get it by its class, or all parts of a kind by their interface: All<IIngameCharacterKickService>.
    template <class Part, class... Interfaces> Engine::Container::Binding<Part> Add()
    {
        static_assert(!std::is_base_of_v<Engine::ITickable, Part>, "figures act in steps, not in frames");
        auto binding = figure_.Bind<Part>();
        binding.template As<Interfaces...>().Eager();
        if constexpr (std::is_base_of_v<ICharacterSystem, Part>) binding.template As<ICharacterSystem>();
        return binding;
    }

private:
    Engine::Container& figure_;
};

struct CurrentMatch;

// Add all parts of such a figure.
void AddFieldPlayer(CharacterParts& parts, const CurrentMatch& match);
void AddGoalkeeper(CharacterParts& parts, const CurrentMatch& match);

}  // namespace Tarnwick::Pellaro::Ingame
