#pragma once

#include "StatusData.h"

/// For an answer that opens something: the call does nothing once the student has left the screen on which it
/// is handed over.
///
///     connect(request, &Request::done, this, whileHere([] { showExam(); }));
template <typename Call>
auto whileHere(Call call)
{
    return [state = StatusData::instance().currentState(), call = std::move(call)](const auto &...answer) {
        if (StatusData::instance().currentState() == state)
            call(answer...);
    };
}
