import { capitalized } from 'basics/words'
import { anyOf } from '../brief/briefText'
import { isPlaced, type Ledger } from '../brief/ledger'
import { besideKind, hasKind, titledKinds } from '../brief/vocabulary'
import { isPrice, isSpoken, isWhen } from '../brief/wholly'
import type { Language, Translated } from '../DesignPlan'

const occasion = (said: string, en: string, de: string, wish: Translated<string> = { en, de }) =>
  [anyOf(said), { en, de }, wish] as const

/** What a design is for, where people only say it of its kind: "wedding invites", "a get-well card". Cards wish it. */
const occasions = [
  occasion(
    'thank[ -]?you (?:card|note|poster)s?|dank(?:e|es|sagungs?)?-?\\p{L}*(?:karten?|plakate?)',
    'Thank you',
    'Danke',
  ),
  occasion('birthday|geburtstag\\p{L}*', 'Birthday', 'Geburtstag', {
    en: 'Happy birthday',
    de: 'Alles Gute zum Geburtstag',
  }),
  occasion('save[ -]the[ -]dates?', 'Save the date', 'Save the date'),
  occasion('wedding|hochzeit\\p{L}*', 'Wedding', 'Hochzeit'),
  occasion('christening|baptism|tauf\\p{L}*', 'Christening', 'Taufe'),
  occasion('get[ -]well|genesung\\p{L}*', 'Get well soon', 'Gute Besserung'),
  occasion('congratulations?|glückwunsch\\p{L}*', 'Congratulations', 'Herzlichen Glückwunsch'),
  occasion('sympathy|condolences?|beileid\\p{L}*', 'With sympathy', 'Herzliches Beileid'),
  occasion('christmas|weihnacht\\p{L}*', 'Christmas', 'Weihnachten', {
    en: 'Merry Christmas',
    de: 'Frohe Weihnachten',
  }),
  occasion('vouchers?|gift (?:cards?|certificates?)|\\p{L}*gutscheine?', 'Gift voucher', 'Gutschein'),
  occasion('invit(?:es?|ations?)|einladung\\p{L}*', 'Invitation', 'Einladung'),
]

/** "Anna and Tom", "From Oscar": nobody knows by it what is going on. */
const names = /^(?:(?:from|for|von|für|and|und|&|\p{Lu}[^\s,]*),?(?: |$))+$/u
const longestSubject = 6
const vague = /^(?:some|any|irgend|et)?(?:thing|was)(?!\p{L})/iu

/**
 * The same with what it is for, where the page says nothing of that: "For rent sign", "birthday card from Tom". On an invitation those
 * who invite lead, and "Mrs Patel" may read on and on without being thanked.
 */
export function withSubject(ledger: Ledger, language: Language, isPaper: boolean, isWished: boolean): Ledger {
  const placed = ledger.filter(isPlaced)
  const told = ledger.filter(({ fate }) => fate === 'told')
  const asked = told.find(({ text }) => hasKind(text)) ?? told[0]
  if (!asked || (!isPaper && placed.length > 0)) return ledger
  const [said, title, wish] = (isPaper && occasions.find(([words]) => words.test(asked.text))) || []
  const isLed = placed.some(({ fate }) => fate === 'headline')
  const isMute = placed.every(({ text }) => isWhen(text) || isPrice(text) || names.test(text))
  if (isLed && !(title && (isMute || title.en === 'Thank you'))) return ledger
  const [kind = ''] = (isPaper && asked.text.match(titledKinds)) || []
  const [beside = ''] = placed.length === 0 && told.length === 1 ? besideKind(asked.text) : []
  const isSubject = !isSpoken(beside) && !vague.test(beside) && beside.split(' ').length <= longestSubject
  const text = (isWished ? wish : title)?.[language] ?? capitalized(kind || (isSubject ? beside : ''))
  if (!text || placed.some((entry) => said?.test(entry.text) || entry.text.includes(text.slice(0, 4)))) return ledger
  return [{ ...asked, text, fate: isLed && !isWished ? 'row' : 'headline' }, ...ledger]
}
