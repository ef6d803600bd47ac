#pragma once

struct MessageRequest;

/// Tells the student what became of something that he did earlier. Nothing disturbs an exam: during one the
/// message waits until he has left it.
void showAfterExam(const MessageRequest &message);
