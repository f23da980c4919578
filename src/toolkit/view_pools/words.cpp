/*
 * Registers the view pool classes with the shared vocabulary, the installer and the default parent
 * among them.
 */
#include "engine/templates/vocabulary.h"
#include "toolkit/view_pools/view_pool_components.h"
#include "toolkit/view_pools/view_pool_installer.h"

namespace Tarnwick {

void AddToolkitViewPoolsWords()
{
    Engine::Vocabulary::Known().Add<ViewPoolInstaller, ViewPoolDefaultParent, ViewPoolSceneSetup, ViewPoolAutoRelease>();
}

}  // namespace Tarnwick
