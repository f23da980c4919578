#include "engine/objects/handle.h"

namespace Engine {

Entity::Entity()
{
    static std::int32_t lastInstanceId = 0;
    life_ = new Life{++lastInstanceId};
}

Entity::~Entity()
{
    life_->alive = false;
    life_->Release();
}

}  // namespace Engine
