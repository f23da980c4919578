// What long lists cost: a window should open in less than 8 ms, and a frame in which a list moves should leave time for everything else.
#include "engine/canvas/canvas.h"
#include "engine/canvas/canvases.h"
#include "engine/canvas/controls/scroll_view.h"
#include "engine/canvas/graphics/text.h"
#include "engine/look/look.h"
#include "engine/templates/instantiate.h"
#include "engine/templates/templates.h"
#include "engine/words.h"
#include "engine/world.h"
#include "meta/words.h"
#include "presentation/words.h"
#include "screens/words.h"
#include "toolkit/canvas/ui_poolable_elements.h"
#include "toolkit/words.h"

#include <benchmark/benchmark.h>
#include <fmt/format.h>

using namespace Engine;

namespace {

// A base class, because LongList's members are made from templates in their initializers. A base
// is complete before these run, so the words and the look are ready by then.
struct Widgets {
    Widgets()
    {
        AddEngineWords();
        Tarnwick::AddToolkitWords();
        Halvene::AddPresentationWords();
        Tarnwick::Pellaro::AddMetaWords();
        Tarnwick::Pellaro::AddScreensWords();
        ReadLook();
    }
    World world;
};

struct LongList : Widgets {
    explicit LongList(int count) : rowCount(count)
    {
        canvas.SetActive(true);
        Fill();
    }
    // Fills the list with rowCount rows and draws it. The number runs on from one call to the
    // next, so no title repeats: with ten rows the first call writes players 1 to 10, the second
    // 11 to 20.
    void Fill()
    {
        rows.Reset();
        for (int i = 0; i < rowCount; ++i) {
            auto& row = rows.GetInstance(Tarnwick::SiblingPlace::Last).GetObject();
            row.FindChild("Title")->Find<Text>()->SetText(fmt::format("Player {}", ++number));
            // The remainder keeps the points between 0 and 976; player 978 has 1 point.
            row.FindChild("Details")->Find<Text>()->SetText(fmt::format("{} points", number % 977));
        }
        Draw();
    }
    void Draw()
    {
        world.canvases.Arrange();
        canvas.Find<Canvas>()->Compose();
    }
    int rowCount;
    int number = 0;
    Object& canvas = Instantiate(world.templates.Get("Widgets/Canvas"));
    Object& list = Instantiate(world.templates.Get("Widgets/ScrollList"), &canvas);
    // The comma activates the list before its scroll view is looked up. It has to happen here and
    // not in the constructor's body, since the rows below already need the view's content. These
    // members depend on one another in the order of their declaration.
    ScrollView& scroll = (list.SetActive(true), *list.Find<ScrollView>());
    Tarnwick::UiPoolableElements<RectTransform> rows{*world.templates.Get("Widgets/ListRow").GetTransform().Rect(),
                                                     scroll.Content()->GetObject()};
};

void AListIsFilledAnew(benchmark::State& state)
{
    // The constructor has filled the list once, so the loop times refilling and not the first
    // filling.
    LongList list(static_cast<int>(state.range(0)));
    for (auto _ : state) list.Fill();
}
BENCHMARK(AListIsFilledAnew)->Arg(10)->Arg(100)->Arg(500)->Unit(benchmark::kMillisecond);

void AListMoves(benchmark::State& state)
{
    LongList list(static_cast<int>(state.range(0)));
    float place = 0;
    for (auto _ : state) {
        // Moves a thousandth of the way each frame and returns to the start after passing 0.99, so
        // the place differs in every frame.
        place = place > 0.99f ? 0 : place + 0.001f;
        list.scroll.SetNormalizedPosition({0, place});
        list.Draw();
    }
}
BENCHMARK(AListMoves)->Arg(10)->Arg(100)->Arg(500)->Unit(benchmark::kMillisecond);

}  // namespace
