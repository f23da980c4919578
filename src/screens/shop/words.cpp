#include "engine/templates/vocabulary.h"
#include "screens/shop/season/season_pass_new_season_window.h"

namespace Tarnwick::Pellaro {

void AddScreensShopWords()
{
    Engine::Vocabulary::Known().Add<UI::SeasonPassNewSeasonWindow>();
}

}  // namespace Tarnwick::Pellaro
