import { anyOf } from '../brief/briefText'
import { type Entry, isPlaced, type Ledger } from '../brief/ledger'

const articles = 'the|an?|my|our|die|das|eine?|meine?|unsere?'
const beforeName = new RegExp(
  `(?<!\\p{L})(?:for|für|fürs|apps?|called|named|name|namens|heißt|is|ist|it['’]s)(?: (?:${articles}))?[:,]?$`,
  'iu',
)
const captions = anyOf('captions?|texts?|texten?|titles?|titeln?|headlines?|überschriften|saying|say|says')

/** What an app is called: said as its name, or a single word before all others. */
function isName({ text, from }: Entry, before: Entry | undefined): boolean {
  // "Pictures for our habit tracker Tiny Steps"
  if (before && isPlaced(before)) return before.to + 1 === from
  const told = before?.text ?? ''
  return beforeName.test(told) || (!text.includes(' ') && !captions.test(told))
}

/**
 * The captions of a listing that doesn't say what the app is called, the first of them as its headline. Nothing where there is a name,
 * or no more than one of them.
 */
export function captionsAlone(ledger: Ledger): Ledger | undefined {
  const at = ledger.findIndex(({ fate }) => fate === 'headline')
  const [lead, before] = [ledger[at], ledger[at - 1]]
  if (!lead || isName(lead, before) || ledger.filter(isPlaced).length < 2) return undefined
  const first = before && isPlaced(before) ? ledger.find(isPlaced) : lead
  return ledger.map((entry) =>
    entry === first ? { ...entry, fate: 'headline' } : entry === lead ? { ...entry, fate: 'row' } : entry,
  )
}
