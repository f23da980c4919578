/*
 * Installs TaskSchedulerFacade in a scene by way of SceneInstaller, and binds
 * SchedulePendingSystem in the container that Install is given.
 */
#pragma once
#include "screens/popup_queue/schedule_pending_system.h"
#include "toolkit/installers/scene_installer.h"

namespace Tarnwick::TaskScheduler {

class TaskSchedulerInstaller : public SceneInstaller<TaskSchedulerFacade> {
    void Install(Engine::Container& module) override { module.Bind<SchedulePendingSystem>(); }

public:
    FIELDS_OF(SceneInstaller, TaskSchedulerInstaller)
};

}  // namespace Tarnwick::TaskScheduler
