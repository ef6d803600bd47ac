#include "QuestionReader.h"

#include "Accessors.h"
#include "Edition.h"
#include "IQuestion.h"
#include "IQuestionVariant.h"
#include "SessionData.h"
#include "SettingContainer.h"
#include "SoundManager.h"
#include "StatusData.h"
#include "StringTableContainer.h"
#include "Student.h"

using namespace Qt::StringLiterals;

namespace {

QString baseAddress()
{
    return SessionData::stringTable().activeLanguageKey() == "DE"_L1 ? settings().urlAudio()
                                                                     : settings().urlAudioForeignLanguage();
}

} // namespace

QuestionReader::QuestionReader(QObject *parent) : QObject(parent)
{
    const SoundManager &sound = SoundManager::instance();
    connect(&sound, &SoundManager::complete, this, [this] {
        m_isLoaded = true;
        playIfReady();
    });
    connect(&sound, &SoundManager::ioError, this, &QuestionReader::loadNext);
}

bool QuestionReader::hasRecordings()
{
    return edition().readAloud && !StatusData::instance().offlineMode() && !baseAddress().isEmpty();
}

void QuestionReader::prepare(const IQuestion &question, const QString &ending)
{
    stop();
    if (!hasRecordings())
        return;
    QString language = SessionData::stringTable().activeLanguageKey();
    if (language == "KR"_L1)
        language = u"EN"_s;
    QString number = question.internalQuestionNr();
    if (number.isEmpty())
        number = question.officialQuestionNr();
    number.replace(u'-', u'_').replace(u'.', u'-');
    const QString file = baseAddress() + language + u'/' + language + u'_' + number;

    QStringList files;
    if (const int variant = question.currentVariant()->variantId(); variant > 0)
        files += file + u'_' + QString::number(variant);
    files += file;
    for (const QString &name : std::as_const(files)) {
        const QString address = name + ending;
        if (student().isMofa())
            m_addresses += QUrl(address + "_M.mp3"_L1);
        m_addresses += QUrl(address + ".mp3"_L1);
    }
    loadNext();
}

void QuestionReader::loadNext()
{
    if (!m_addresses.isEmpty())
        SoundManager::instance().prepareUrl(m_addresses.takeFirst());
    else if (std::exchange(m_isWanted, false))
        emit missing();
}

void QuestionReader::play()
{
    m_isWanted = true;
    playIfReady();
}

void QuestionReader::playIfReady()
{
    if (m_isLoaded && m_isWanted)
        SoundManager::instance().playPrepared();
}

void QuestionReader::stop()
{
    m_addresses.clear();
    m_isLoaded = false;
    m_isWanted = false;
    SoundManager::instance().stopAllChannels();
}

#include "moc_QuestionReader.cpp"
