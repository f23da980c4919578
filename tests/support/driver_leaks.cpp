// Memory that the software renderer still holds when a test program ends is not our leak.
extern "C" const char* __lsan_default_suppressions() { return "leak:_dri.so\n"; }
