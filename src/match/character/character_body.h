// What a figure tells the body that shows it. The body answers nothing: a match that nobody sees is the same match.
#pragma once

namespace Tarnwick::Pellaro::Ingame {

struct ICharacterBody {
    virtual ~ICharacterBody() = default;
    virtual void SetFallen(bool isFallen) = 0;
    virtual void ShowVictory() = 0;
};

struct NoCharacterBody : ICharacterBody {
    void SetFallen(bool) override {}
    void ShowVictory() override {}
};
inline NoCharacterBody noCharacterBody;

}  // namespace Tarnwick::Pellaro::Ingame
