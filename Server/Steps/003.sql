-- When somebody came up was guessed from his age: a house that had waited before it came counted as old.
ALTER TABLE character ADD COLUMN arrived INTEGER NOT NULL DEFAULT 0;
UPDATE character SET arrived = iif(born < (SELECT made FROM account WHERE id = character.account), born + 864000, born);

-- Heirs took their father's widow for a neighbour, and she took them for somebody whom she had yet to ask.
INSERT OR IGNORE INTO flag (c, text)
SELECT c, '副本_巧儿长辈' FROM flag JOIN person USING (c)
WHERE text = '副本_巧儿邻居' AND name = '林巧儿' AND ifnull(json_extract(data, '$.e'), 0) = 0;
