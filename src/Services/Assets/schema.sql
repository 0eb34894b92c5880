-- Times are seconds since 1970. Ids are never reused, since the client remembers them.
PRAGMA journal_mode = WAL;
PRAGMA synchronous = NORMAL;
PRAGMA secure_delete = ON;

BEGIN;

CREATE TABLE IF NOT EXISTS users (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    email TEXT NOT NULL UNIQUE,
    password_hash TEXT,
    language TEXT NOT NULL,
    locale TEXT NOT NULL,
    terms INTEGER NOT NULL,
    collection TEXT NOT NULL,
    sdk_version TEXT NOT NULL,
    created INTEGER NOT NULL
);

CREATE TABLE IF NOT EXISTS sessions (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
    refresh_hash TEXT NOT NULL UNIQUE,
    refresh_expires INTEGER NOT NULL,
    passkey_hash TEXT NOT NULL UNIQUE
);

CREATE TABLE IF NOT EXISTS tokens (
    hash TEXT PRIMARY KEY,
    session INTEGER NOT NULL REFERENCES sessions ON DELETE CASCADE,
    expires INTEGER NOT NULL
);

CREATE TABLE IF NOT EXISTS codes (
    user INTEGER PRIMARY KEY REFERENCES users ON DELETE CASCADE,
    hash TEXT NOT NULL,
    sent INTEGER NOT NULL,
    tries INTEGER NOT NULL
);

CREATE TABLE IF NOT EXISTS wrong_guesses (
    user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
    secret TEXT NOT NULL,
    time INTEGER NOT NULL
);

CREATE TABLE IF NOT EXISTS players (
    id INTEGER PRIMARY KEY AUTOINCREMENT,
    user INTEGER NOT NULL REFERENCES users ON DELETE CASCADE,
    created INTEGER NOT NULL,
    nickname TEXT NOT NULL DEFAULT '',
    gender TEXT NOT NULL DEFAULT 'unknown',
    grade INTEGER NOT NULL DEFAULT 100,
    subject TEXT NOT NULL DEFAULT 'math',
    avatar_name TEXT NOT NULL DEFAULT '',
    avatar_index INTEGER NOT NULL DEFAULT 0,
    language TEXT NOT NULL DEFAULT 'en',
    questions_per_run INTEGER NOT NULL DEFAULT 2,
    interests TEXT NOT NULL DEFAULT '',
    subtopic TEXT NOT NULL DEFAULT '',
    right_in_subtopic INTEGER NOT NULL DEFAULT 0
);

CREATE TABLE IF NOT EXISTS solutions (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    question TEXT NOT NULL,
    subtopic TEXT NOT NULL,
    subject TEXT NOT NULL,
    is_right INTEGER NOT NULL,
    attempts INTEGER NOT NULL,
    seconds REAL NOT NULL,
    time INTEGER NOT NULL
);

CREATE TABLE IF NOT EXISTS tracings (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    set_name TEXT NOT NULL,
    character TEXT NOT NULL,
    time INTEGER NOT NULL
);

CREATE TABLE IF NOT EXISTS viewings (
    player INTEGER NOT NULL REFERENCES players ON DELETE CASCADE,
    video INTEGER NOT NULL,
    seconds INTEGER NOT NULL
);

COMMIT;
