/*
 * Makes the window types of the UI known to the engine's vocabulary, and makes two window
 * functions available as commands under a type name and a method name given as text.
 */
#include "engine/templates/vocabulary.h"
#include "presentation/ui/canvases/safe_area_stretch.h"
#include "presentation/ui/commands.h"
#include "presentation/ui/predefined_windows.h"
#include "presentation/ui/scene_windows.h"
#include "presentation/ui/standard_window.h"
#include "presentation/ui/window_animation.h"

namespace Halvene {

using namespace UI;

void AddPresentationUiWords()
{
    Engine::Vocabulary::Known()
        .Add<HudWindow, StandardWindow, ModalWindow, FreeWindow, WindowGroup, PurgeableUIHierarchy, WindowAnimation, SafeAreaStretch,
             ActivityWindow, LoadingWindow, MessageDialogWindow>();
    auto& commands = Events::Commands::Known();
    // The names are plain strings, so renaming the class or function in C++ leaves them as they
    // are.
    commands.Add("Halvene.UI.UICommands", "ShowWindow", &UICommands::ShowWindow);
    commands.Add("Halvene.UI.UICommands", "HideWindow", &UICommands::HideWindow);
}

}  // namespace Halvene
