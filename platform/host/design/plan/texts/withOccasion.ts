import { capitalized } from 'basics/words'
import { anyOf } from '../brief/briefText'
import { isPlaced, type Ledger } from '../brief/ledger'
import { hasKind, titledKinds } from '../brief/vocabulary'
import { isPrice, isWhen } from '../brief/wholly'
import type { Language, Translated } from '../DesignPlan'

/** What a design is for, where people only say it of its kind: "wedding invites", "a get-well card". Cards wish it. */
const occasions: readonly (readonly [said: string, title: Translated<string>, wish?: Translated<string>])[] = [
  [
    'thank[ -]?you (?:card|note|poster)s?|dank(?:e|es|sagungs?)?-?\\p{L}*(?:karten?|plakate?)',
    { en: 'Thank you', de: 'Danke' },
  ],
  [
    'birthday|geburtstag\\p{L}*',
    { en: 'Birthday', de: 'Geburtstag' },
    { en: 'Happy birthday', de: 'Alles Gute zum Geburtstag' },
  ],
  ['save[ -]the[ -]dates?', { en: 'Save the date', de: 'Save the date' }],
  ['wedding|hochzeit\\p{L}*', { en: 'Wedding', de: 'Hochzeit' }],
  ['christening|baptism|tauf\\p{L}*', { en: 'Christening', de: 'Taufe' }],
  ['get[ -]well|genesung\\p{L}*', { en: 'Get well soon', de: 'Gute Besserung' }],
  ['congratulations?|glückwunsch\\p{L}*', { en: 'Congratulations', de: 'Herzlichen Glückwunsch' }],
  ['sympathy|condolences?|beileid\\p{L}*', { en: 'With sympathy', de: 'Herzliches Beileid' }],
  [
    'christmas|weihnacht\\p{L}*',
    { en: 'Christmas', de: 'Weihnachten' },
    { en: 'Merry Christmas', de: 'Frohe Weihnachten' },
  ],
  ['(?:grand )?opening|(?:neu)?eröffnung', { en: 'Opening', de: 'Eröffnung' }],
  ['book tips|buchtipps', { en: 'Book tips', de: 'Buchtipps' }],
  ['vouchers?|gift (?:cards?|certificates?)|\\p{L}*gutscheine?', { en: 'Gift voucher', de: 'Gutschein' }],
  ['invit(?:es?|ations?)|einladung\\p{L}*', { en: 'Invitation', de: 'Einladung' }],
]

/** "Anna and Tom", "From Oscar", "12 Mill Lane": nobody knows by it what is going on. */
const named = /^(?:(?:from|for|von|für|the|and|und|&|\+|[\p{Lu}\d][^\s,]*),?(?: |$))+$/u

/** The same with what it is for, where the page says nothing of that. It leads, but on an invitation those who invite do. */
export function withOccasion(ledger: Ledger, language: Language, isWished: boolean): Ledger {
  const placed = ledger.filter(isPlaced)
  const isLed = placed.some(({ fate }) => fate === 'headline')
  const asked = ledger.find((entry) => !isPlaced(entry) && hasKind(entry.text))
  const isMute = placed.every(({ text }) => isWhen(text) || isPrice(text) || named.test(text))
  const [said, title, wish] = occasions.find(([words]) => anyOf(words).test(asked?.text ?? '')) ?? []
  // "Mrs Patel" may read on and on without being thanked.
  if (!asked || (isLed && !isMute && title?.en !== 'Thank you')) return ledger
  const [kind = ''] = isLed ? [] : (asked.text.match(titledKinds) ?? [])
  const text = title ? ((isWished && wish) || title)[language] : capitalized(kind)
  const known = anyOf(`${said}|${text.slice(0, 4)}\\p{L}*`)
  if (!text || placed.some((entry) => known.test(entry.text))) return ledger
  return [{ ...asked, text, fate: isLed && !isWished ? 'row' : 'headline' }, ...ledger]
}
