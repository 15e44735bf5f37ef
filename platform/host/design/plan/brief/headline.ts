import { type Claim, claims, type Entry, followed, heading, headline, type Ledger, row } from './Entry'
import type { About } from './instructions'
import { pairIn } from './pairIn'
import { itemsIn, type Phrase, part } from './phrases'
import { subjectIn } from './subject'
import { occasions, searches, titledKinds } from './vocabulary'
import { consistsOf, isContact, isPlace, isPrice, isSaid, isWhen } from './wholly'

/** A wedding says less than who invites, and "Lost cat" more than its name. */
export const claimOf = (subject: string, isQuote = false): Claim =>
  subject.search(searches) === 0 ? 'title' : isQuote ? 'quote' : consistsOf(subject, occasions) ? 'occasion' : 'subject'

/** One phrase leads: the one with the best claim, else the first that is no day, price or number. */
export function withHeadline(all: Ledger, { isFilm }: About): Ledger {
  // Who lists the scenes of a film begins with the first of them, if its subject is named in another.
  const entries = all.map((entry) => {
    const isTold = isFilm && entry.claim && all.some(({ text, isItem }) => isItem && text.startsWith(entry.text))
    return isTold && !entry.isItem ? { ...entry, fate: followed } : entry
  })
  const rows = entries.filter(({ fate }) => fate === row)
  const [best] = claims.flatMap((claim) =>
    rows.filter((entry) => entry.claim === claim || (claim === 'front' && entry.side === 0 && isName(entry))),
  )
  const host = best?.claim === 'occasion' ? rows[rows.indexOf(best) + 1] : undefined
  // A list has its title by itself: "Menu".
  const isTitled = entries.some(({ text, fate }) => fate.is === 'followed' && text.search(titledKinds) >= 0)
  // "Courses in spring:" above all the courses.
  const first = entries.find(({ fate }) => fate.is === 'placed')
  const above = first?.fate === heading ? first : undefined
  const lead = (host && isName(host) ? host : best) ?? (isTitled ? undefined : (above ?? rows.find(isName)))
  return lead ? entries.flatMap((entry) => (entry === lead ? leading(entry) : beside(entry, lead))) : entries
}

function leading(entry: Entry): Ledger {
  // A sentence stays whole.
  if (entry.claim || itemsIn(entry).some(({ text }) => isSaid(text))) return [{ ...entry, fate: headline }]
  const { title, after } = subjectIn(entry, { isFilm: false })
  return [{ ...entry, ...title, fate: headline }, ...(after?.text ? [{ ...entry, ...after }] : [])]
}

function beside(entry: Entry, lead: Entry): Entry {
  // "A shirt for our club. Front: …": what it is for stands on neither side.
  if (lead.side !== undefined && entry.side === undefined && entry.claim === 'subject')
    return { ...entry, fate: followed }
  // "Poster for our plant sale. Plant sale, Saturday 10–4": once is enough.
  const isEcho = entry.text.toLowerCase().startsWith(`${lead.text.toLowerCase()},`)
  return isEcho ? part(entry, lead.text.length) : entry
}

const isName = ({ text }: Phrase): boolean =>
  !pairIn(text) && !isWhen(text) && !isPrice(text) && !isContact(text) && !isPlace(text)
