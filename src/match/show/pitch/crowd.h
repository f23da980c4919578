// The people in a stand: rows of copies of one template, a few of which hop at any time.
#pragma once
#include "engine/objects/component_class.h"
#include "engine/objects/object.h"
#include "engine/values/color.h"

namespace Tarnwick::Pellaro::Ingame {

class Crowd final : public Engine::Component {
public:
    void OnCreated() override;
    void OnUpdate() override;

private:
    Engine::Handle<Engine::Object> _fan;
    int _rows = 9;
    int _seats = 30;
    Engine::Vector3 _step{1, 0.8f, 1};  // from one seat to the next, and from one row to the next
    std::vector<Engine::Color> _shirts;
    std::vector<Engine::Color> _skins;
    float _excitement = 0.1f;  // share of the people who hop

    struct Person {
        Engine::Handle<Engine::Object> object;
        Engine::Vector3 seat;
        float rhythm;  // 0 to 1, different for everybody
        float height = 0;
    };
    std::vector<Person> people_;

public:
    FIELDS(Crowd, _fan, _rows, _seats, _step, _shirts, _skins, _excitement)
};

}  // namespace Tarnwick::Pellaro::Ingame
