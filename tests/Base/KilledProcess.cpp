#include "KilledProcess.h"

#include <csignal>
#include <stdexcept>

#include <sys/wait.h>
#include <unistd.h>

int KilledProcess::run(int first, int count, int microseconds, const std::function<bool(int step)> &step)
{
    int reports[2];
    if (pipe(reports) != 0)
        throw std::runtime_error("No pipe");
    const pid_t child = fork();
    if (child == 0) {
        for (int number = first;; ++number) {
            if (!step(number) || write(reports[1], &number, sizeof number) != sizeof number)
                _exit(1);
        }
    }
    close(reports[1]);
    int reported = first - 1;
    const auto hasReported = [&] { return read(reports[0], &reported, sizeof reported) == sizeof reported; };
    while (reported < first + count - 1 && hasReported()) {
    }
    usleep(random() % unsigned(microseconds));
    kill(child, SIGKILL);
    int status = 0;
    waitpid(child, &status, 0);
    while (hasReported()) {
    }
    close(reports[0]);
    if (!WIFSIGNALED(status))
        throw std::runtime_error("The process ended by itself");
    return reported;
}
