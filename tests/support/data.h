// The framework with its data service, which can be started repeatedly with the same saved data.
#pragma once
#include "data/classes.h"
#include "data/service/i_data_service.h"
#include "engine/files/files.h"
#include "engine/files/preferences.h"
#include "framework/classes.h"
#include "tests/support/framework.h"

struct DataTest : FrameworkTest {
    DataTest()
    {
        Halvene::AddFrameworkClasses();
        Halvene::Data::AddDataClasses();
        Halvene::AddFrameworkServices(services);
        Halvene::Data::AddDataServices(services);
    }
    ~DataTest() override { framework.reset(); }

    // Starts as if the process had ended at this point: only what is on disk remains.
    Halvene::Data::IDataService& Start()
    {
        using namespace Halvene;
        framework.reset();
        world.preferences = Engine::Preferences(world.directories.persistent / "preferences");
        world.directories.assets = folder.path / "assets";
        Engine::WriteFile(world.directories.assets / "Core/config.json",
                          "{\"data\":" + Serialization::Json::SerializeToString(node) + configuration + "}");
        Config::ConfigTools::ResetConfigCache();
        framework.emplace(services);
        if (!Wait(Core::Initialize())) throw std::runtime_error("the framework does not start");
        return *Core::Data();
    }

    Halvene::Data::Configuration::DataConfigNode node;
    std::string configuration;  // of other services: ,"name":{…}
};
