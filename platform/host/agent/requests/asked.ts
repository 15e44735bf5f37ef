import { sentencesOf } from '../../design/plan/brief/phrases'

/** A message in the parts that may each ask for something, from whole sentences down to what stands between its commas. */

const polite =
  "(?:hm+|ok(?:ay)?|great|nice|good|well|yes|no|nope|sorry|oh|oops|hi|hello|hey|and|but|so|then|now|also|maybe|just|please|pls|thanks|actually|can you|could you|would you|can we|could we|let’s|let's|i(?:[’']d| would) like you to|(?:i|we) (?:need|want) you to|ja|nein|gut|und|aber|dann|jetzt|noch|auch|bitte|mal|doch|ach|hallo|kannst du|könntest du|könnt ihr|kann man|wir möchten)"
const leading = new RegExp(`^(?:${polite}[ ,.!:]+)+`, 'iu')
const trailing =
  /[ ,]+(?:please|pls|thanks|thank you|sorry|too|as well|now|instead|after all|ok|bitte|danke|jetzt|sorry|my typo|mein fehler)$/iu

/** Who else wants it stands on no page: "Mum says it must be …" */
const reported = /^(?:my |our |die |der |das |unsere? )?\p{L}+ (?:says?|said|thinks|meint|sagt)(?: that| dass)?,? /iu

/** Without what is said for politeness, and without the mark at its end. */
export function plainly(text: string): string {
  let said = text
    .replace(/\p{Extended_Pictographic}/gu, '')
    .trim()
    .replace(/(?<!\p{L}\.\p{L}|\d\.(?:1[0-2]|0?[1-9]))[.!?]+$/u, '')
    .replace(leading, '')
    .replace(reported, '')
  while (trailing.test(said)) said = said.replace(trailing, '')
  return said.replace(/^(?:mach|macht) mal /i, 'mach ').trim()
}

const joints = /, (?:and |but |then |und |aber |dann )?| (?:and|but|then|und|aber|dann|sowie) |; | – /giu

const mostParts = 8

/** Each way to begin at a part and take in some of those that follow, the longest first. */
export function partsOf(sentence: string): readonly { readonly from: number; readonly to: number }[] {
  const masked = sentence.replace(/[“"„«][^”"“»]{0,300}[”"“»]|\([^()]{0,300}\)/g, (quote) => '█'.repeat(quote.length))
  const cuts = [...masked.matchAll(joints)].slice(0, mostParts)
  const starts = [0, ...cuts.map(({ index, 0: joint }) => index + joint.length)]
  const ends = [...cuts.map(({ index }) => index), sentence.length]
  return starts.map((from, index) => ({ from, to: ends[index] }))
}

/** 'Take out "It floats." Legal isn't happy': the dot ends the sentence, too. */
const dotWithin = /\.([”"“»])(?=\s)/g

interface ReadParts<Found> {
  readonly found: readonly { readonly said: string; readonly means: Found }[]
  readonly other: readonly string[]
}

/** Reads a message: what the longest run of its parts asks for, then the next. `other` are the parts that nothing explains. */
export function readParts<Found>(message: string, read: (asked: string) => Found | undefined): ReadParts<Found> {
  const found: { said: string; means: Found }[] = []
  const other: string[] = []
  for (const { text } of sentencesOf(message.replace(dotWithin, '$1.'))) {
    const parts = partsOf(text)
    let at = 0
    while (at < parts.length) {
      const next = longestFrom(text, parts, at, read)
      if (next) found.push({ said: text.slice(parts[at].from, parts[next.end - 1].to), means: next.found })
      // What follows an order that isn't understood may belong to it.
      const end = next?.end ?? (order.test(text.slice(parts[at].from)) ? nextOrder(text, parts, at) : at + 1)
      if (!next) other.push(text.slice(parts[at].from, parts[end - 1].to).trim())
      at = end
    }
  }
  return { found, other: other.filter((part) => /[\p{L}\d]/u.test(part)) }
}

/** What begins with a verb like these is asked for by itself. */
const order =
  /^(?:(?:also|then|please|auch|dann|bitte) )*(?:add|make|change|remove|delete|drop|take|put(?! in)|set|use|move|swap|replace|write|turn|füge?|mache?|ändere?|lösche?|setze?|nimm|schreibe?|tausche?|entferne?|ergänze?) /i

function nextOrder(text: string, parts: ReturnType<typeof partsOf>, at: number): number {
  const next = parts.findIndex(({ from }, index) => index > at && order.test(text.slice(from)))
  return next < 0 ? parts.length : next
}

function longestFrom<Found>(
  text: string,
  parts: ReturnType<typeof partsOf>,
  at: number,
  read: (asked: string) => Found | undefined,
) {
  for (let end = nextOrder(text, parts, at); end > at; end--) {
    const found = read(plainly(text.slice(parts[at].from, parts[end - 1].to)))
    if (found) return { found, end }
  }
  return undefined
}
