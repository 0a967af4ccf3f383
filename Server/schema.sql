-- Times are Unix seconds. c = character.id.

CREATE TABLE IF NOT EXISTS house (
  secret BLOB NOT NULL,        -- signs tickets
  drawn INTEGER NOT NULL       -- tells players that this is another world than last time
);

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
  silenced INTEGER NOT NULL DEFAULT 0
) STRICT;

CREATE TABLE IF NOT EXISTS nick (
  account INTEGER NOT NULL REFERENCES account,
  area INTEGER NOT NULL,
  name TEXT NOT NULL COLLATE NOCASE,
  PRIMARY KEY (account, area),
  UNIQUE (area, name)
) STRICT;
