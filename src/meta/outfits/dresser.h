// Dresses its figure in outfit pieces, by their identifiers.
//
// The pieces of a slot stand in one template, Outfits/SLOT, as children with their identifiers for names. A piece has a child for each bone
// on which it hangs something ("Head"; "Leg" and "Arm" mean both), and paints for the figure. What it hangs takes the place of what has the
// same name there, and its cut: scale, and the taper of a solid. So clothes fit all bodies.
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
    void Wear(OutfitPartsData pieces);  // instead of what it wore; the later ones cover the earlier, and all cover the skin

    void OnCreated() override { Wear(_pieces); }

private:
    void PutOn(const Wearable& id);
    void PutOn(const Engine::Object& piece);
    void TakeOff();
    void Hang(const Engine::Object& part, Engine::Object& bone);
    Engine::Object* FindOwnPart(const Engine::Object& bone, std::string_view name) const;  // of the body, covered or not

    OutfitPartsData _pieces;
    std::vector<Engine::Handle<Engine::Object>> worn_;
    std::vector<Engine::Handle<Engine::Object>> covered_;             // the body's own parts and pieces below others
    std::optional<std::map<std::string, Engine::Color>> bodyColors_;  // before it was dressed

public:
    FIELDS(Dresser, _pieces)
};

// "headwear_r_03" or "ch_04"; none when there is no such piece.
const Engine::Object* FindPiece(std::string_view id);
// The figure of this build, of which copies are dressed; none when there is no such build.
const Engine::Object* FindBody(BackendModel::Characters::CharacterBodyType type);

}  // namespace Tarnwick::Pellaro::Outfits
