/*
 * Supplies the Dutch, French and English wording for weekdays, clock times, time zones and
 * durations. The function entries of the table hand their numbers to two shared helpers that do
 * the arithmetic and the formatting, so a language block adds only its hour sign, its unit words
 * and, for French, its own plural rule. No state is kept.
 */
import { twoDigits } from '../../clock';
import { defineMessages, plural, pluralFr } from '../table';

type Unit = readonly [one: string, many: string];

/**
 * Drops the minutes on the full hour: with the Dutch sign, 9 and 0 give "9u", while 9 and 30 give
 * "9u30".
 */
function hoursText(hours: number, minutes: number, hourSign: string): string {
  return `${hours}${hourSign}${minutes === 0 ? '' : twoDigits(minutes)}`;
}

/**
 * Changes to minutes only when no seconds are lost: 120 becomes "2 minuten", but 90 stays "90
 * seconden". There is no larger unit, so 3600 reads "60 minuten".
 */
function durationText(seconds: number, minute: Unit, second: Unit, formOf = plural): string {
  // The lower bound keeps 0 in seconds, since 0 % 60 is 0 too.
  const inWholeMinutes = seconds >= 60 && seconds % 60 === 0;
  const [amount, unit] = inWholeMinutes ? [seconds / 60, minute] : [seconds, second];
  return `${amount} ${formOf(amount, ...unit)}`;
}

/** `days` starts on Monday; `timeZones` is keyed by the lower-cased Windows time-zone id. */
export const timeMessages = defineMessages({
  nl: {
    days: [
      { short: 'Ma', long: 'Maandag' },
      { short: 'Di', long: 'Dinsdag' },
      { short: 'Wo', long: 'Woensdag' },
      { short: 'Do', long: 'Donderdag' },
      { short: 'Vr', long: 'Vrijdag' },
      { short: 'Za', long: 'Zaterdag' },
      { short: 'Zo', long: 'Zondag' },
    ],
    nextDay: '(volgende dag)',
    hours: (hours: number, minutes: number) => hoursText(hours, minutes, 'u'),
    localComputerTime: 'lokale tijd van deze computer',
    timeZones: {
      'romance standard time': 'Brussel (CET)',
      'w. europe standard time': 'Amsterdam (CET)',
    },
    duration: (seconds: number) => durationText(seconds, ['minuut', 'minuten'], ['seconde', 'seconden']),
  },
  fr: {
    days: [
      { short: 'Lu', long: 'Lundi' },
      { short: 'Ma', long: 'Mardi' },
      { short: 'Me', long: 'Mercredi' },
      { short: 'Je', long: 'Jeudi' },
      { short: 'Ve', long: 'Vendredi' },
      { short: 'Sa', long: 'Samedi' },
      { short: 'Di', long: 'Dimanche' },
    ],
    nextDay: '(jour suivant)',
    hours: (hours, minutes) => hoursText(hours, minutes, 'h'),
    localComputerTime: 'heure locale de cet ordinateur',
    timeZones: {
      'romance standard time': 'Bruxelles (CET)',
      'w. europe standard time': 'Amsterdam (CET)',
    },
    // French takes the singular for zero, so the default plural rule would be wrong here.
    duration: (seconds) => durationText(seconds, ['minute', 'minutes'], ['seconde', 'secondes'], pluralFr),
  },
  en: {
    days: [
      { short: 'Mon', long: 'Monday' },
      { short: 'Tue', long: 'Tuesday' },
      { short: 'Wed', long: 'Wednesday' },
      { short: 'Thu', long: 'Thursday' },
      { short: 'Fri', long: 'Friday' },
      { short: 'Sat', long: 'Saturday' },
      { short: 'Sun', long: 'Sunday' },
    ],
    nextDay: '(next day)',
    hours: (hours, minutes) => hoursText(hours, minutes, 'h'),
    localComputerTime: 'local time of this computer',
    timeZones: {
      'romance standard time': 'Brussels (CET)',
      'w. europe standard time': 'Amsterdam (CET)',
    },
    duration: (seconds) => durationText(seconds, ['minute', 'minutes'], ['second', 'seconds']),
  },
});
