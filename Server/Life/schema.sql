-- What people do in the worlds. c = character.id.

-- Spirit stones that wait for somebody: from his children (子嗣), the auctions (拍卖), or for jade (仙玉).
CREATE TABLE IF NOT EXISTS share (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  kind TEXT NOT NULL,
  open REAL NOT NULL,
  PRIMARY KEY (c, kind)
) STRICT;

-- Trade of a day. Its fees are shared out on the next one.
CREATE TABLE IF NOT EXISTS turnover (
  day INTEGER PRIMARY KEY,
  stones REAL NOT NULL DEFAULT 0,
  fees REAL NOT NULL DEFAULT 0,
  jade REAL NOT NULL DEFAULT 0,
  shared INTEGER NOT NULL DEFAULT 0
) STRICT;

CREATE TABLE IF NOT EXISTS trader (
  day INTEGER NOT NULL,
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  PRIMARY KEY (day, c)
) STRICT;

-- What somebody remembers; menus ask for it (副本_…).
CREATE TABLE IF NOT EXISTS flag (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  text TEXT NOT NULL,
  PRIMARY KEY (c, text)
) STRICT;

-- How much people on the map like somebody, beyond what they like everybody.
CREATE TABLE IF NOT EXISTS friendship (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  name TEXT NOT NULL,
  n REAL NOT NULL,
  PRIMARY KEY (c, name)
) STRICT;

-- What a person on the map is looking for, until it is brought.
CREATE TABLE IF NOT EXISTS errand (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  node TEXT NOT NULL,          -- part of the map and number of the menu's node
  item TEXT NOT NULL,
  num INTEGER NOT NULL,
  PRIMARY KEY (c, node)
) STRICT;

-- What somebody has made in a week, for the boards of the crafts.
CREATE TABLE IF NOT EXISTS work (
  week INTEGER NOT NULL,
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  type TEXT NOT NULL,
  score INTEGER NOT NULL,
  t INTEGER NOT NULL,          -- of the last point: of two equals the earlier one stands higher
  paid INTEGER NOT NULL DEFAULT 0,
  PRIMARY KEY (week, c, type)
) STRICT;
CREATE INDEX IF NOT EXISTS work_board ON work (week, type, score DESC, t);
CREATE INDEX IF NOT EXISTS work_owed ON work (c) WHERE paid = 0;

-- One bed of soil: num plants of one seed, which all fare the same.
CREATE TABLE IF NOT EXISTS bed (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  place INTEGER NOT NULL,
  x INTEGER NOT NULL,
  y INTEGER NOT NULL,
  num INTEGER NOT NULL,
  data TEXT NOT NULL,
  hired INTEGER NOT NULL DEFAULT 0,  -- until when the herb gatherer looks after it
  PRIMARY KEY (c, place, x, y)
) STRICT;

-- The storage room.
CREATE TABLE IF NOT EXISTS store (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  key TEXT NOT NULL,
  data TEXT NOT NULL,
  PRIMARY KEY (c, key)
) STRICT;

-- Ore of a round in the mine that isn't brought up yet.
CREATE TABLE IF NOT EXISTS mine (
  c INTEGER PRIMARY KEY REFERENCES character ON DELETE CASCADE,
  t INTEGER NOT NULL,
  drawn TEXT NOT NULL
) STRICT;

-- The courtyard: which puzzle comes next.
CREATE TABLE IF NOT EXISTS puzzle (
  c INTEGER PRIMARY KEY REFERENCES character ON DELETE CASCADE,
  round INTEGER NOT NULL,
  open INTEGER NOT NULL DEFAULT 0
) STRICT;

-- The dungeon in which somebody is: it outlives a lost line.
CREATE TABLE IF NOT EXISTS run (
  c INTEGER PRIMARY KEY REFERENCES character ON DELETE CASCADE,
  fb INTEGER NOT NULL,
  done TEXT NOT NULL DEFAULT '',     -- nodes that have happened, with spaces between them
  found TEXT NOT NULL DEFAULT '',    -- goods that stay behind when he leaves
  own TEXT                           -- the save of somebody else whom he plays there
) STRICT;

-- Dungeons that somebody has left before their end: whoever went and whatever was found there stays so until midnight.
CREATE TABLE IF NOT EXISTS paused (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  fb INTEGER NOT NULL,
  day INTEGER NOT NULL,
  done TEXT NOT NULL,
  PRIMARY KEY (c, fb)
) STRICT;

-- How far somebody has come in a dungeon.
CREATE TABLE IF NOT EXISTS journey (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  fb INTEGER NOT NULL,
  cleared INTEGER NOT NULL DEFAULT 0,
  claimed INTEGER NOT NULL DEFAULT 0,
  target TEXT NOT NULL DEFAULT '',
  rate INTEGER NOT NULL DEFAULT 0,   -- how strong he is there, in percent
  exp REAL NOT NULL DEFAULT 0,       -- what he learned there as somebody else
  PRIMARY KEY (c, fb)
) STRICT;

-- What goes on in the bedroom.
CREATE TABLE IF NOT EXISTS bedroom (
  c INTEGER PRIMARY KEY REFERENCES character ON DELETE CASCADE,
  chore TEXT NOT NULL DEFAULT '',
  who TEXT NOT NULL DEFAULT '',
  fb TEXT NOT NULL DEFAULT '',
  t INTEGER NOT NULL DEFAULT 0
) STRICT;

CREATE TABLE IF NOT EXISTS chore (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  id TEXT NOT NULL,
  t INTEGER NOT NULL,
  PRIMARY KEY (c, id)
) STRICT;

CREATE TABLE IF NOT EXISTS sect (
  id INTEGER PRIMARY KEY AUTOINCREMENT,
  name TEXT NOT NULL UNIQUE COLLATE NOCASE,
  stones REAL NOT NULL DEFAULT 0,
  energy INTEGER NOT NULL DEFAULT 0,
  dev INTEGER NOT NULL DEFAULT 0,
  lv INTEGER NOT NULL DEFAULT 1,
  study TEXT NOT NULL DEFAULT '',
  min_ft INTEGER NOT NULL DEFAULT 0,
  day INTEGER NOT NULL         -- up to which its nights have been counted
) STRICT;

CREATE TABLE IF NOT EXISTS sect_member (
  c INTEGER PRIMARY KEY REFERENCES character ON DELETE CASCADE,
  sect INTEGER NOT NULL REFERENCES sect,
  office INTEGER,              -- 0 宗主, 1 副宗主, 2 长老, 3 核心弟子
  since INTEGER NOT NULL,
  gx INTEGER NOT NULL DEFAULT 0,
  gx_all INTEGER NOT NULL DEFAULT 0,
  seen INTEGER NOT NULL DEFAULT 0    -- the day on which he was here last
) STRICT;
CREATE INDEX IF NOT EXISTS sect_member_sect ON sect_member (sect);

CREATE TABLE IF NOT EXISTS sect_skill (
  sect INTEGER NOT NULL REFERENCES sect ON DELETE CASCADE,
  name TEXT NOT NULL,
  lv INTEGER NOT NULL,
  progress INTEGER NOT NULL DEFAULT 0,
  PRIMARY KEY (sect, name)
) STRICT;

CREATE TABLE IF NOT EXISTS sect_ban (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  sect INTEGER NOT NULL,
  until INTEGER NOT NULL,
  PRIMARY KEY (c, sect)
) STRICT;

-- What the souls of the illusion realm will give back on another day.
CREATE TABLE IF NOT EXISTS debt (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  day INTEGER NOT NULL,
  stones REAL NOT NULL
) STRICT;
CREATE INDEX IF NOT EXISTS debt_c ON debt (c);

-- Encounters that run, each in its slot, and those that somebody can choose from until a time.
CREATE TABLE IF NOT EXISTS encounter (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  slot INTEGER NOT NULL,
  id TEXT NOT NULL,
  due INTEGER NOT NULL,
  paid INTEGER NOT NULL DEFAULT 0,   -- he gave more for it, and gets more
  told INTEGER NOT NULL DEFAULT 0,
  PRIMARY KEY (c, slot)
) STRICT;

CREATE TABLE IF NOT EXISTS choice (
  c INTEGER PRIMARY KEY REFERENCES character ON DELETE CASCADE,
  ids TEXT NOT NULL,
  until INTEGER NOT NULL
) STRICT;

-- Wanderers in somebody's hall.
CREATE TABLE IF NOT EXISTS guest (
  c INTEGER NOT NULL REFERENCES character ON DELETE CASCADE,
  name TEXT NOT NULL,
  leaves INTEGER NOT NULL,
  met INTEGER NOT NULL DEFAULT 0,
  paid INTEGER NOT NULL DEFAULT 0,
  gone INTEGER NOT NULL DEFAULT 0,   -- he has found a home here
  data TEXT NOT NULL,
  PRIMARY KEY (c, name)
) STRICT;

-- When somebody's cities were last asked for their money, and the spirit stones that lie under a city.
CREATE TABLE IF NOT EXISTS tax (
  c INTEGER PRIMARY KEY REFERENCES character ON DELETE CASCADE,
  t INTEGER NOT NULL
) STRICT;

-- Since when a city has its owner, and the day on which coins were last dug up there: nobody earns what another one had.
CREATE TABLE IF NOT EXISTS harvest (
  world INTEGER NOT NULL REFERENCES world,
  pos TEXT NOT NULL,
  since INTEGER NOT NULL,
  dug INTEGER NOT NULL DEFAULT 0,
  PRIMARY KEY (world, pos)
) STRICT;

CREATE TABLE IF NOT EXISTS pile (
  world INTEGER NOT NULL REFERENCES world,
  id TEXT NOT NULL,
  stones REAL NOT NULL,
  t INTEGER NOT NULL,
  PRIMARY KEY (world, id)
) STRICT;
