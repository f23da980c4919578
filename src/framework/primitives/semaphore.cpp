/*
 * Raises the events only on the steps between 0 and 1, so nested locks notify nobody.
 */
#include "framework/primitives/semaphore.h"

#include "framework/primitives/exceptions.h"

namespace Halvene {

void Semaphore::Raise()
{
    if (value_++ == 0) Locked.Raise();
}

void Semaphore::Release()
{
    if (value_ == 0) return Exceptions::Throw(std::logic_error("Semaphore exception: Value is 0 when trying to release"));
    // Handlers already see the new count.
    if (--value_ == 0) Unlocked.Raise();
}

}  // namespace Halvene
