import { anyOf } from '../../design/plan/brief/briefText'
import type { Language, Translated } from '../../design/plan/DesignPlan'
import type { ShownRow } from './Edit'
import { isAll } from './parts'

/** What the agent says in the end: what is different, why some of it isn't, and what it didn't understand. */
export function answerOf(
  done: readonly string[],
  reasons: readonly Translated<string>[],
  other: readonly string[],
  rows: readonly ShownRow[],
  language: Language,
  /** The design itself is made in the same turn, so that there is more to say than this. */
  isOnTheWay = false,
): string {
  const told = [...new Set([...done, ...reasons.map((reason) => reason[language])])]
  // Who has got what they asked for needs no answer to their reasons.
  const unclear = other.filter((part) => !saysNothing(part) && (told.length === 0 || isOrder.test(part)))
  if (unclear.length === 0) return told.join(' ') || (isOnTheWay ? '' : nothingAsked[language])
  const [open, close] = language === 'de' ? ['„', '“'] : ['“', '”']
  const part = `${open}${inShort(unclear[0])}${close}`
  if (told.length > 0 || isOnTheWay)
    return [
      ...told,
      language === 'de'
        ? `${part} habe ich nicht verstanden und gelassen, wie es war.`
        : `I didn’t understand ${part} and left that as it was.`,
    ].join(' ')
  const example = exampleFor(rows)
  return language === 'de'
    ? `Das verstehe ich nicht, also habe ich nichts geändert. Sag zum Beispiel: ${example.de}.`
    : `I don’t understand this one, so I changed nothing. Say, for example: ${example.en}.`
}

const isOrder =
  /\d|^(?:and |und |please |bitte )*(?:make|add|put|remove|change|use|give|set|move|delete|send|print|can|could|mach|füge|setz|ändere|nimm|gib|lösch|schick|druck|kann)/iu

const inShort = (part: string) => (part.length > 60 ? `${part.slice(0, 50).replace(/\s+\S*$/, '')} …` : part)

const nothingAsked: Translated<string> = {
  en: 'Gladly. Tell me whenever something is to be different.',
  de: 'Gern. Sag Bescheid, wenn etwas anders werden soll.',
}

/** Something that would work on this very design. */
function exampleFor(rows: readonly ShownRow[]): Translated<string> {
  const row = rows.find(({ text }, index) => index > 0 && text.length < 32) ?? rows.find(({ text }) => text.length < 32)
  return row
    ? { en: `change “${row.text}” to “…”`, de: `Ändere „${row.text}“ in „…“` }
    : { en: 'make it blue', de: 'Mach es blau' }
}

const pleasantries = anyOf(
  "continue|go on|go ahead|next|weiter|love|great|perfect|lovely|cool|nice|good|fine|wonderful|thanks?|thank|ok(?:ay)?|yes|yeah|super|toll|prima|passt|schön|gefällt|wunderbar|danke|dank|ja|gut|looks?|sieht|aus|so much|hello|hi|hallo|that’s|that's|i|me|you|mir|dir",
  'giu',
)

export const saysNothing = (text: string): boolean => isAll(text, pleasantries)
