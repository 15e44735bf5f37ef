import { itemAt } from 'basics/lists'
import { capitalized } from 'basics/words'
import { anyOf } from '../brief/briefText'
import { isPlaced, type Ledger } from '../brief/ledger'
import { besideKind, hasKind, titledKinds } from '../brief/vocabulary'
import { isPrice, isWhen } from '../brief/wholly'
import type { Language } from '../DesignPlan'
import { birthdayIn, isOfFamily } from './birthdayIn'

/** What cards wish, where people only say it of their kind: "a get-well card". */
const wishes = [
  { said: 'thank[ -]?you|dank(?:e|es|sagungs?)?-?\\p{L}*(?:karten?|plakate?)', en: 'Thank you', de: 'Danke' },
  { said: 'birthday|geburtstag\\p{L}*', en: 'Happy birthday', de: 'Alles Gute zum Geburtstag' },
  { said: 'get[ -]well|genesung\\p{L}*', en: 'Get well soon', de: 'Gute Besserung' },
  { said: 'congratulations?|glückwunsch\\p{L}*', en: 'Congratulations', de: 'Herzlichen Glückwunsch' },
  { said: 'sympathy|condolences?|beileid\\p{L}*', en: 'With sympathy', de: 'Herzliches Beileid' },
  { said: 'christmas|weihnacht\\p{L}*', en: 'Merry Christmas', de: 'Frohe Weihnachten' },
].map(({ said, ...wish }) => ({ ...wish, isMeant: (text: string) => anyOf(said).test(text) }))
const birthday = itemAt(wishes, 1)

/** "Anna and Tom", "From Oscar": nobody knows by it what is going on. */
const names = /^(?:(?:from|for|von|für|and|und|zum|&|\d+(?:th|\.)?|\p{Lu}[^\s,]*),?(?: |$))+$/u

/**
 * The same with what it is for, where the page says nothing of that: "For rent sign", "birthday card from Tom". On an invitation those
 * who invite lead, and "Mrs Patel" may read on and on without being thanked.
 */
export function withSubject(
  brief: string,
  ledger: Ledger,
  language: Language,
  isPaper: boolean,
  isInvitation: boolean,
): Ledger {
  // Inside a card stands what it has to say, and in front why.
  const placed = ledger.filter((entry) => isPlaced(entry) && entry.side !== 1)
  const { nth, title } = birthdayIn(brief, language)
  const told = ledger.filter(({ fate }) => fate === 'told')
  const asked = told.find(({ text }) => hasKind(text)) ?? told[0]
  if (!asked || (!isPaper && placed.length > 0)) return ledger
  const wish =
    isPaper && !isInvitation
      ? (wishes.find(({ isMeant }) => isMeant(asked.text)) ?? (nth ? birthday : undefined))
      : undefined
  const isLed = placed.some(({ fate }) => fate === 'headline')
  const isMute = placed.every(({ text }) => isWhen(text) || isPrice(text) || names.test(text) || isOfFamily(text))
  if (isLed && !(isMute && (wish || isInvitation)) && wish !== wishes[0]) return ledger
  const [kind = ''] = (isPaper && asked.text.match(titledKinds)) || []
  const [beside = ''] = placed.length === 0 && told.length === 1 ? besideKind(asked.text) : []
  const wished = wish === birthday && nth ? birthday[language].replace(/\S+$/, nth) : wish?.[language]
  const text = wished || (isInvitation && title) || capitalized(kind || beside)
  if (!text || placed.some((entry) => wish?.isMeant(entry.text) || entry.text.includes(text.slice(0, 4)))) return ledger
  return [{ ...asked, text, fate: isLed && !wish ? 'row' : 'headline' }, ...ledger]
}
