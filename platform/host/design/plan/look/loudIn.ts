import { isTime, isWhen } from '../brief/wholly'

/** What can be set larger than the lines beside it, with its names and the rows that have it. */
const parts = {
  phone: {
    names: '(?:phone|number|tele(?:ph|f)on|(?:handy|ruf)?nummer)\\p{L}*',
    isIn: (row: string) => /\d[\d ()/–-]{6,}\d/.test(row),
  },
  price: {
    names: 'pri(?:ce|s)s?|costs?|preise?',
    isIn: (row: string) => /[€$£]\s?\d|\d\s?(?:[€$£]|euro)/i.test(row),
  },
  time: {
    names: 'times?|(?:uhr)?zeit',
    isIn: isTime,
  },
  date: {
    names: 'dates?|day|datum|termin|tag',
    isIn: (row: string) => isWhen(row) && !isTime(row),
  },
  // Always is, and never stands in a row.
  headline: {
    names: 'names?|headlines?|titles?|überschrift|titel',
    isIn: () => false,
  },
} as const

export type Loud = keyof typeof parts

const large = '(?:(?:big|large|huge|massive|prominent|groß|größ|auff[äa]ll|hervor)\\p{L}*|stands? out|ins auge)'

/** "The phone number should be the biggest thing after my name", "großer Preis" */
export const loudIn = (told: string): Loud | undefined =>
  (Object.keys(parts) as Loud[]).find((part) => {
    const { names } = parts[part]
    const asked = `(?:${names})(?:\\s[\\p{L}’']+){0,5}\\s${large}|${large} (?:${names})`
    return new RegExp(`(?<!\\p{L})(?:${asked})(?!\\p{L})`, 'iu').test(told)
  })

export const isLoud = (row: string, loud: Loud | undefined): boolean => loud !== undefined && parts[loud].isIn(row)
