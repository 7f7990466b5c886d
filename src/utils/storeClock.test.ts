/*
 * Checks the conversion between moments and a restaurant's local time in both directions, mainly
 * around the changes of summer time, and the parsing of the services' time texts.
 */
import { parseTime, timeAtStore, toServiceTime, toTimestamp } from './storeClock';

/**
 * The named zone comes before the fixed offset, so summer cases use -05:00 despite the -06:00
 * here.
 */
const chicago = { timeZone: 'America/Chicago', timeZoneUtcOffset: '-06:00' };

test.each([
  ['midnight in winter', '2025-01-09T06:00:00Z', chicago, '2025-01-09T00:00'],
  ['the last second of a minute', '2025-07-01T16:59:59.999Z', chicago, '2025-07-01T11:59'],
  ['before summer time begins', '2025-03-09T07:59:00Z', chicago, '2025-03-09T01:59'],
  ['after it has begun', '2025-03-09T08:00:00Z', chicago, '2025-03-09T03:00'],
  ['a state without summer time', '2025-07-01T19:00:00Z', { timeZone: 'America/Phoenix' }, '2025-07-01T12:00'],
  ['only an offset', '2025-01-08T15:30:00Z', { timeZone: '', timeZoneUtcOffset: '-05:00' }, '2025-01-08T10:30'],
  ['an offset of half hours', '2025-01-08T15:30:00Z', { timeZoneUtcOffset: '-03:30' }, '2025-01-08T12:00'],
  [
    'an unknown zone',
    '2025-01-08T20:30:00Z',
    { timeZone: 'Old/Town', timeZoneUtcOffset: '+05:30' },
    '2025-01-09T02:00',
  ],
])('shows the local time of a place: %s', (_, moment, store, shown) => {
  expect(timeAtStore(store, Date.parse(moment))).toBe(shown);
});

test.each([
  ['winter', '2025-01-08T12:00', '2025-01-08T18:00:00.000Z'],
  ['summer', '2025-07-08T12:00', '2025-07-08T17:00:00.000Z'],
  ['the hour that is left out', '2025-03-09T02:30', '2025-03-09T08:30:00.000Z'],
  ['the hour that comes twice', '2025-11-02T01:30', '2025-11-02T06:30:00.000Z'],
  ['just after it', '2025-11-02T02:00', '2025-11-02T08:00:00.000Z'],
])('converts a local time back to its moment: %s', (_, time, moment) => {
  // The offset of the day before is tried first. For 02:00 on November 2 it gives 07:00 UTC, which
  // shows as 01:00, so the next day's offset is used: 08:00 UTC.
  expect(new Date(toTimestamp(time, chicago)).toISOString()).toBe(moment);
});

test('parses and formats the services’ times, and rejects other texts', () => {
  expect(parseTime('20250108 07:05')).toBe('2025-01-08T07:05');
  expect(toServiceTime('2025-01-08T07:05')).toBe('20250108 07:05');
  // The last text fits the pattern, but month 13 makes no valid date.
  expect(['', undefined, 'ASAP', '20251308 07:05'].map(parseTime)).toEqual(['', '', '', '']);
  expect(toTimestamp('', chicago)).toBeNaN();
});
