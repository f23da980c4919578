/*
 * Fills the choices of two previews from the game's catalogues and shows the chosen entry twice,
 * on a body and as a picture. Inject stores the facade and lists the ids, and Refresh looks up the
 * current id through that facade, so Inject has to come first.
 */
#include "debug/samples/preview_wearables.h"

namespace Tarnwick::Pellaro {

void Debug_PreviewVanityItems::Inject(const Outfits::OutfitsFacade& outfits)
{
    outfits_ = &outfits;
    std::vector<std::string> ids;
    for (auto& outfit : outfits.Outfits()) ids.push_back(outfit.Id());
    // Choice keeps a reference to the field, so a new choice is already stored there when Refresh
    // runs.
    Choice("OutfitData", _outfitData, std::move(ids));
}

void Debug_PreviewVanityItems::Refresh()
{
    auto& outfit = outfits_->GetOutfit(_outfitData);
    _bodyPresenter->Wear(outfit.OutfitParts());
    _outfitView->Setup(outfit);
    auto& tile = _outfitView->GetObject();
    for (auto* graphic : tile.FindAllBelow<Engine::Graphic>()) graphic->SetGrey(0);  // as if the player had it
    tile.FindChild("LockObject")->SetActive(false);
}

void Debug_PreviewCharacterWearables::Inject(const Characters::CharactersFacade& characters)
{
    characters_ = &characters;
    std::vector<std::string> ids;
    for (auto& character : characters.CharacterDataCatalog()) ids.push_back(character.BalancingData.Id);
    Choice("CharacterSettings", _characterSettings, std::move(ids));
}

void Debug_PreviewCharacterWearables::Refresh()
{
    auto card = characters_->CreateItem(_characterSettings, RarityType::Common);
    _bodyPresenter->Show(*card);
    _avatarRenderer->Take(card->Icon());
}

}  // namespace Tarnwick::Pellaro
