import { ordinalEnding } from '../../values/calendar'
import { anyOf } from '../brief/briefText'
import type { Language } from '../DesignPlan'

const kin =
  '(?:mum|mom|mother|dad|father|husband|wife|partner|son|daughter|brother|sister|gran\\p{L}*|nan|aunt|uncle|niece|nephew|(?:boy|girl)?friend|mann|frau|tochter|sohn|mutter|mama|vater|papa|oma|opa|bruder|schwester|freund(?:in)?|tante|onkel|nichte|neffe)'
const relatives = `(?:my|our|mein\\p{L}*|unser\\p{L}*) (?:\\p{L}+ )?${kin}`
const ofRelatives = anyOf(`${relatives}|^${kin}[’']s (?:\\d+th|birthday)`)
/** "Our son’s birthday", "50th", "er wird 60": only who writes would say so. */
export const isOfFamily = (text: string): boolean =>
  ofRelatives.test(text) ||
  / who(?:[’']s| is) /i.test(text) ||
  /^(?:(?:he|she|er|sie) (?:turns|is turning|wird) )?\d{1,3}(?:st|nd|rd|th|\.)?$/i.test(text)

const names = anyOf(`(?<=${relatives} )\\p{L}+`, 'giu')
const ages = anyOf(
  "(?<=turn(?:s|ing) |wird |zum )\\d{1,3}(?![:.]\\d| ?(?:am|pm|uhr)|\\. \\p{L}+ )|(?<=[’']s )\\d{1,3}(?:st|nd|rd|th)|\\d{1,3}(?:st|nd|rd|th)(?= birthday)|\\d{1,3}(?=\\. geburtstag)",
)

interface Birthday {
  readonly nth?: string
  readonly title?: string
}

/** Whose birthday a brief speaks of, and which one: "my daughter Mia who's turning 6" */
export function birthdayIn(brief: string, language: Language): Birthday {
  const who = brief.match(names)?.find((name) => /^\p{Lu}/u.test(name))
  const age = Number.parseInt(ages.exec(brief)?.[0] ?? '', 10)
  if (!age) return { title: who }
  const nth = language === 'de' ? `${age}. Geburtstag` : `${age}${ordinalEnding(age)} birthday`
  const ending = language === 'en' ? '’s' : /[sxzß]$/.test(who ?? '') ? '’' : 's'
  return { nth, title: who ? `${who}${ending} ${nth}` : nth }
}
