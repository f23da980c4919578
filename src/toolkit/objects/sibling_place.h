/*
 * Three choices for a place among siblings: unchanged, last or first.
 */
#pragma once

namespace Tarnwick {

enum class SiblingPlace { Unchanged, Last, First };

}  // namespace Tarnwick
