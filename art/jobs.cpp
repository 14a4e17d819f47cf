#include "tools/job.h"

std::vector<Job> picture_jobs() { return {}; }
