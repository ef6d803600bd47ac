#pragma once

#include <QObject>
#include <QUrl>

class IQuestion;

/// Reads parts of a question aloud. There may be recordings for one variant or for all, and simpler ones for
/// moped riders: the first that exists plays.
class QuestionReader : public QObject
{
    Q_OBJECT

public:
    explicit QuestionReader(QObject *parent = nullptr);

    /// There are recordings in the active language, and a way to them.
    static bool hasRecordings();

    /// Ends what is read, and gets the part ready whose recordings have this ending.
    void prepare(const IQuestion &question, const QString &ending);
    /// Plays what is prepared, once it has loaded.
    void play();
    void stop();

signals:
    /// There is no recording of what shall be read.
    void missing();

private:
    void loadNext();
    void playIfReady();

    /// Not tried yet, the best first.
    QList<QUrl> m_addresses;
    bool m_isLoaded = false;
    bool m_isWanted = false;
};
