/*
 * Writes a player's face, name, maximum health and damage to the screen. The two public methods
 * are independent of each other and keep no values, so each call must bring everything that it
 * shows.
 */
#pragma once
#include "engine/text/utf8.h"
#include "meta/outfits/photo.h"
#include "presentation/localization/label.h"

namespace Tarnwick::Pellaro::UI {

// One team's player, and the damage that the team's goals deal.
class MatchPlayerPanelView final : public Engine::Component {
public:
    void SetupUser(const Outfits::OutfitPartsData& face, const std::string& nick)
    {
        _avatar->Take("Face", face);
        _nickText->SetTextDirectly(_useShortNick ? Shorten(nick) : nick);
    }
    void SetHealthAndDamage(int health, int damage, bool isDamageBoosted)
    {
        if (_maximumHealthText) _maximumHealthText->SetTextDirectly(std::to_string(health));
        _damageText->SetTextDirectly(std::to_string(damage));
        if (_damageBoostIndicator) _damageBoostIndicator->SetActive(isDamageBoosted);
    }

private:
    // Decodes first, so that the cut counts characters instead of bytes. In "Éclair" the first
    // letter takes two bytes: three bytes would give "Éc", while this gives "Écl". A name with
    // fewer than three characters stays whole.
    static std::string Shorten(const std::string& nick) { return Engine::EncodeUtf8(Engine::DecodeUtf8(nick).substr(0, 3)); }

    Engine::Handle<Outfits::Photo> _avatar;
    Engine::Handle<Halvene::UI::Label> _nickText;
    bool _useShortNick = false;                             // three letters
    Engine::Handle<Halvene::UI::Label> _maximumHealthText;  // null where this is shown elsewhere
    Engine::Handle<Halvene::UI::Label> _damageText;
    Engine::Handle<Engine::Object> _damageBoostIndicator;  // may be null

public:
    FIELDS(MatchPlayerPanelView, _avatar, _nickText, _useShortNick, _maximumHealthText, _damageText, _damageBoostIndicator)
};

}  // namespace Tarnwick::Pellaro::UI
