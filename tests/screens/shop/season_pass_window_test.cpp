/*
 * Gives tests of the season pass window a fixture on top of the menu, with the tutorials switched
 * off. OpenSeason() has to come first, since the other helpers look for slots and texts in a
 * window that exists. TapOn() and IsClaimed() both go through Slot(), which searches the road by
 * index.
 */
#include "meta/season_pass/season_pass_facade.h"
#include "screens/shop/season/season_pass_new_season_window.h"
#include "screens/shop/season/season_pass_window.h"
#include "tests/screens/menu/menu_test.h"

using namespace Tarnwick;
using namespace Tarnwick::Pellaro;
using namespace Tarnwick::Pellaro::UI;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

struct SeasonPassWindowTest : MenuTest {
    SeasonPassWindowTest() { neighbours.areTutorialsDisabled = true; }
    void OpenSeason()
    {
        Tap(*ui.FindWindow<Halvene::UI::HudWindow>());
        ui.ShowWindow<SeasonPassWindow>();
        Settle();
    }
    SeasonPassRewardController& Slot(int index)
    {
        // The order in the hierarchy does not matter, as each slot knows its index. An unknown
        // index throws.
        for (auto* slot : ui.FindWindow<SeasonPassWindow>()->GetObject().FindAllBelow<SeasonPassRewardController>())
            if (slot->Index() == index) return *slot;
        throw std::out_of_range("no such slot");
    }
    // Works for slots outside the visible part too, because the click is raised on the button
    // itself.
    void TapOn(int index) { Slot(index).GetObject().Find<Engine::Button>()->clicked.Raise(); }
    bool IsClaimed(int index) { return Slot(index).GetObject().FindChild("Tile/ClaimedLabel")->IsActive(); }
    std::string Progress()
    {
        return TextOf<SeasonPassWindow>("Screen/Progress/Target/TargetRewardLevelText") + ": " +
               TextOf<SeasonPassWindow>("Screen/Progress/Groove/ValuesText");
    }
    float Scrolled() { return Part<SeasonPassWindow>("Screen/Scroll").GetObject().Find<Engine::ScrollView>()->NormalizedPosition().y; }

    SeasonPass::SeasonPassFacade& seasons = Get<SeasonPass::SeasonPassFacade>();
};

}  // namespace
