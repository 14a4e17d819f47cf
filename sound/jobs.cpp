#include "tools/job.h"

std::vector<Job> sound_jobs() { return {}; }
