#include "debug/pages/debug_options_flows.h"

#include "engine/templates/data_files.h"

namespace Tarnwick::Pellaro::DebugOptions {

Engine::Task<> DebugOptions_Flows::Run()
{
    hasPassed_ = false;
    config_ = nullptr;  // so that the file is read again
    config_ = Engine::DataFiles::Current().Load<FlowTests::FlowTestsConfig>("Flows/" + flow_);
    hasPassed_ = co_await FlowTests::RunFlowTests(config_);
}

}  // namespace Tarnwick::Pellaro::DebugOptions
