-- Times are Unix seconds. c = character.id.

CREATE TABLE IF NOT EXISTS house (
  secret BLOB NOT NULL,        -- signs tickets
  drawn INTEGER NOT NULL       -- tells players that this is another world than last time
);

-- One row: how far the world is before the calendar, because the computer's clock was ahead once.
CREATE TABLE IF NOT EXISTS clock (
  id INTEGER PRIMARY KEY,
  ahead INTEGER NOT NULL
) STRICT;

CREATE TABLE IF NOT EXISTS account (
  id INTEGER PRIMARY KEY,
  name TEXT NOT NULL UNIQUE,
  hash TEXT,                   -- of the password; without one nobody can log in by name
  issued INTEGER NOT NULL DEFAULT 0,  -- the newest ticket that was written
  ticket INTEGER NOT NULL DEFAULT 0,  -- the newest ticket that was shown
  tag INTEGER NOT NULL DEFAULT -1,    -- the highest request under it that changed anything
  area INTEGER NOT NULL DEFAULT 0,    -- the half where the ancestor lives
  jade INTEGER NOT NULL DEFAULT 100,
  made INTEGER NOT NULL,
  silenced INTEGER NOT NULL DEFAULT 0,
  phone TEXT UNIQUE,           -- the word on the slate, signed, so that nobody can read it back
  codes INTEGER NOT NULL DEFAULT 0,  -- how many codes were sent for one
  invitation TEXT UNIQUE,
  inviter INTEGER REFERENCES account
) STRICT;
CREATE INDEX IF NOT EXISTS account_native ON account (id) WHERE issued = 0;

CREATE TABLE IF NOT EXISTS nick (
  account INTEGER NOT NULL REFERENCES account,
  area INTEGER NOT NULL,
  name TEXT NOT NULL COLLATE NOCASE,
  PRIMARY KEY (account, area),
  UNIQUE (area, name)
) STRICT;

-- kind 1: home, one for each area. kind 0: the other realm, where children make their way.
CREATE TABLE IF NOT EXISTS world (
  id INTEGER PRIMARY KEY,
  kind INTEGER NOT NULL,
  area INTEGER NOT NULL,
  started INTEGER NOT NULL,
  cap INTEGER NOT NULL DEFAULT 0,
  elements TEXT NOT NULL DEFAULT ''
) STRICT;

CREATE TABLE IF NOT EXISTS character (
  id INTEGER PRIMARY KEY,
  account INTEGER NOT NULL REFERENCES account,
  area INTEGER NOT NULL,
  kind INTEGER NOT NULL,       -- 0 a child in the other realm, 1 an ancestor
  world INTEGER NOT NULL REFERENCES world,
  name TEXT NOT NULL,
  born INTEGER NOT NULL,
  arrived INTEGER NOT NULL DEFAULT 0,  -- since when he is there: the first of a house came grown, and his heirs were born to it
  exp REAL NOT NULL DEFAULT 0,
  body REAL NOT NULL DEFAULT 0,
  coins REAL NOT NULL DEFAULT 0,
  stones REAL NOT NULL DEFAULT 0,
  points REAL NOT NULL DEFAULT 24,
  points_t INTEGER NOT NULL,   -- when the points were counted
  place INTEGER NOT NULL DEFAULT 4,
  practised INTEGER NOT NULL,  -- up to when his practice has been paid
  power INTEGER NOT NULL DEFAULT 0,
  camp INTEGER NOT NULL DEFAULT 0,
  base TEXT NOT NULL DEFAULT 'x_0_y_1',  -- where his family lives
  sheet TEXT NOT NULL DEFAULT '{}',
  UNIQUE (account, kind, area)
) STRICT;

-- Numbers of those who have left the worlds. Nobody new gets them: what was forged by them, said to them, and played by somebody still bears them.
CREATE TABLE IF NOT EXISTS gone (id INTEGER PRIMARY KEY) STRICT;
CREATE TRIGGER IF NOT EXISTS character_gone AFTER DELETE ON character BEGIN
  INSERT OR IGNORE INTO gone (id) VALUES (old.id);
END;

CREATE INDEX IF NOT EXISTS character_power ON character (world, power DESC, id);

-- Stones and coins are columns above, never goods.
CREATE TABLE IF NOT EXISTS bag (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  key TEXT NOT NULL,
  data TEXT NOT NULL,
  PRIMARY KEY (c, key)
) STRICT;

-- Wives, children, companions.
CREATE TABLE IF NOT EXISTS person (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  name TEXT NOT NULL,
  data TEXT NOT NULL,
  PRIMARY KEY (c, name)
) STRICT;

-- Whatever has a limit: how often today. Day 0 counts for life.
CREATE TABLE IF NOT EXISTS daily (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  day INTEGER NOT NULL,
  key TEXT NOT NULL,
  n INTEGER NOT NULL,
  PRIMARY KEY (c, day, key)
) STRICT;

-- What was said. The scope tells who may read it: a world, a camp, a sect, a character, or two of them.
CREATE TABLE IF NOT EXISTS line (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  channel INTEGER NOT NULL,
  scope TEXT NOT NULL,
  account INTEGER NOT NULL,    -- who spoke; 0 for nobody who could be looked up
  name TEXT NOT NULL,
  title TEXT,
  camp INTEGER NOT NULL,
  kind INTEGER NOT NULL,
  text TEXT NOT NULL,
  t INTEGER NOT NULL
) STRICT;
CREATE INDEX IF NOT EXISTS line_scope ON line (channel, scope, id);

-- Of news that have several wordings, which one was told last.
CREATE TABLE IF NOT EXISTS wording (
  what TEXT PRIMARY KEY,
  turn INTEGER NOT NULL
) STRICT;

-- Up to which line somebody has read a channel, wherever he came in.
CREATE TABLE IF NOT EXISTS reader (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  channel INTEGER NOT NULL,
  line INTEGER NOT NULL,
  PRIMARY KEY (c, channel)
) STRICT;

-- Each pair twice, once from either side.
CREATE TABLE IF NOT EXISTS friend (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  other INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  master INTEGER NOT NULL,     -- 1 when the other one is the master
  done INTEGER NOT NULL DEFAULT 0,   -- 1 when the pupil has learned enough
  read INTEGER NOT NULL DEFAULT 0,   -- the last line that was read
  gifts INTEGER NOT NULL DEFAULT 0,
  since INTEGER NOT NULL,
  PRIMARY KEY (c, other)
) STRICT;

CREATE TABLE IF NOT EXISTS guide (
  c INTEGER PRIMARY KEY REFERENCES character ON DELETE CASCADE,
  code TEXT NOT NULL UNIQUE
) STRICT;

CREATE TABLE IF NOT EXISTS report (
  account INTEGER NOT NULL REFERENCES account,  -- who reported
  on_whom INTEGER NOT NULL REFERENCES account,
  t INTEGER NOT NULL
) STRICT;

-- From which house (signed) somebody was reported: all who live there have one voice.
CREATE TABLE IF NOT EXISTS voice (
  house TEXT NOT NULL,
  on_whom INTEGER NOT NULL REFERENCES account,
  t INTEGER NOT NULL,
  PRIMARY KEY (house, on_whom)
) STRICT;

-- New accounts of a house (signed): each takes up a day, and until then the last one does.
CREATE TABLE IF NOT EXISTS arrival (
  house TEXT PRIMARY KEY,
  until INTEGER NOT NULL
) STRICT;

CREATE TABLE IF NOT EXISTS hush (  -- who reported too many for nothing may not speak for a while
  account INTEGER PRIMARY KEY REFERENCES account,
  until INTEGER NOT NULL
) STRICT;

CREATE TABLE IF NOT EXISTS city (
  world INTEGER NOT NULL REFERENCES world,
  id TEXT NOT NULL,            -- of the table of cities
  pos TEXT NOT NULL,
  owner INTEGER REFERENCES character ON DELETE SET NULL,
  PRIMARY KEY (world, id)
) STRICT;

-- The element stones that lie in a camp's land.
CREATE TABLE IF NOT EXISTS camp (
  world INTEGER NOT NULL REFERENCES world,
  zy INTEGER NOT NULL,
  element TEXT NOT NULL,
  stock INTEGER NOT NULL,
  PRIMARY KEY (world, zy, element)
) STRICT;

-- What is found near a city: copper, or a vein of an element.
CREATE TABLE IF NOT EXISTS find (
  world INTEGER NOT NULL REFERENCES world,
  pos TEXT NOT NULL,
  element TEXT NOT NULL,       -- empty for copper
  PRIMARY KEY (world, pos)
) STRICT;

-- People who came from elsewhere and live in a city now.
CREATE TABLE IF NOT EXISTS moved (
  world INTEGER NOT NULL REFERENCES world,
  pos TEXT NOT NULL,
  people INTEGER NOT NULL,
  PRIMARY KEY (world, pos)
) STRICT;

-- The family that somebody had in the other realm last: a later relative can have their gifts.
CREATE TABLE IF NOT EXISTS heir (
  account INTEGER NOT NULL REFERENCES account,
  name TEXT NOT NULL,
  data TEXT NOT NULL,
  PRIMARY KEY (account, name)
) STRICT;
