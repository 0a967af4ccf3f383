-- A ticket was believed whatever second it named, and some accounts were locked for good.
UPDATE account SET ticket = issued WHERE ticket > issued;
