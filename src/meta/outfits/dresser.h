// Dresses its figure in outfit pieces, given by their identifiers.
//
// The pieces of a slot are the children of one template, Outfits/SLOT, and are named after their identifiers. A piece has a child for each
// bone to which it attaches parts ("Head"; "Leg" and "Arm" mean both), and paints for the figure. A part replaces the one of the same name
// on that bone and takes over its cut: the scale, and the taper of a solid. So clothes fit all bodies.
#pragma once
#include "data/records/characters/character_type.h"
#include "engine/objects/component_class.h"
#include "engine/objects/object.h"
#include "engine/values/color.h"
#include "meta/outfits/wearable.h"

#include <map>
#include <optional>

namespace Tarnwick::Pellaro::Outfits {

class Dresser final : public Engine::Component {
public:
    void Wear(OutfitPartsData pieces);  // replaces what it wore; later pieces cover earlier ones, and all cover the skin

    void OnCreated() override { Wear(_pieces); }

private:
    void PutOn(const Wearable& id);
    void PutOn(const Engine::Object& piece);
    void TakeOff();
    void Hang(const Engine::Object& part, Engine::Object& bone);
    Engine::Object* FindOwnPart(const Engine::Object& bone, std::string_view name) const;  // of the body, covered or not

    OutfitPartsData _pieces;
    std::vector<Engine::Handle<Engine::Object>> worn_;
    std::vector<Engine::Handle<Engine::Object>> covered_;             // parts of the body and of pieces that lie below others
    std::optional<std::map<std::string, Engine::Color>> bodyColors_;  // before it was dressed

public:
    FIELDS(Dresser, _pieces)
};

// "headwear_r_03" or "ch_04"; null if there is no such piece.
const Engine::Object* FindPiece(std::string_view id);
// The figure of this build, copies of which are dressed; null if there is no such build.
const Engine::Object* FindBody(BackendModel::Characters::CharacterBodyType type);

}  // namespace Tarnwick::Pellaro::Outfits
