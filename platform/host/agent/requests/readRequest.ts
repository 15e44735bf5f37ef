import { briefText } from '../../design/plan/brief/briefText'
import { languageOf } from '../../design/plan/brief/languageOf'
import { addition, fact } from './add'
import { capitals, rewording, spelling, stacked } from './change'
import { readClauses } from './clauses'
import { type Edit, type Reader, rowsWith, type Shown } from './Edit'
import { film } from './film'
import { askedWith, counted, isErrand, plainly } from './grammar'
import { look } from './look'
import { move } from './move'
import { pageSaidIn } from './pageMeant'
import { newPages, pageCopy } from './pages'
import { inOrder } from './phrasings'
import { newPicture } from './picture'
import { currency, raise } from './prices'
import { removal } from './remove'
import { styleReader } from './styles'
import { listed, renewed, things, verbs } from './vocabulary'

/**
 * What a later message asks for. Each of its clauses is a verb, something that is on the design, and a new value for it; the words
 * of each meaning stand in `vocabulary`. Where several things may be meant the person is asked. Whatever has no reader here is left
 * as it is, and said.
 */

export interface AskedEdit extends Edit {
  /** The words that ask for it. */
  readonly said: string
}

/** What somebody may want of a single page, too. Whoever puts words on it comes last. */
const onPages: readonly Reader[] = [
  raise,
  currency,
  stacked,
  move,
  spelling,
  rewording,
  capitals,
  look,
  removal,
  addition,
  fact,
]
const ofDesign: readonly Reader[] = [styleReader, film, newPicture, newPages, pageCopy]

export function readRequest(message: string, shown: Shown) {
  const text = briefText(message).replace(singleQuotes, '“$1”').replace(reasons, '').split(takenBack).at(-1) ?? ''
  const edits: AskedEdit[] = []
  const doubts: AskedEdit[] = []
  const other: string[] = []
  let { rows, subject } = shown
  let thing = subject
  const read = (clause: string) =>
    edits.length === mostWishes ? undefined : readClause(clause, { ...shown, rows, subject: thing })
  const sure = (clause: string) => {
    const means = read(clause)
    // "Add our address, 4 Mill Lane, and the number 555 0142"
    const last = edits.at(-1)?.said ?? ''
    const verb = (['add', 'remove'] as const).find((each) => askedWith(verbs[each], last) !== undefined)
    const meant = !means && verb && /\p{L}{3}/u.test(clause) ? read(`${again[verb]} ${clause}`) : means
    return meant?.asks ? undefined : meant
  }
  for (const { said, means } of readClauses(text, sure)) {
    if (!means) {
      // Only what nothing explains for sure is asked about.
      for (const part of readClauses(said, read))
        if (part.means) doubts.push({ ...part.means, said: part.said })
        else other.push(part.said)
      // "Take out the red. Green, please"
      thing = undefined
    } else {
      edits.push({ ...means, said })
      // What comes next is said of the texts as they are by then.
      rows = rowsWith(rows, means.texts)
      thing = subject = means.subject
    }
  }
  const isAlone = edits.length + doubts.length === 1 && other.length === 0
  const asked = doubts.filter(({ isAside }) => !isAside || isAlone)
  const asides = doubts.flatMap(({ isAside, said }) => (isAside && !isAlone ? said : []))
  return {
    edits,
    doubts: asked,
    other: [...other, ...asides],
    subject,
    language: languageOf(text, shown.plan.texts.language),
  }
}

/** Not those of "students’ night" and "rock ’n’ roll". */
const singleQuotes = /(?<![\p{L}\d])['‘]([^'‘’]{2,80})['’](?![\p{L}\d])/gu

/** "Bigger, so people can see it", but not within words for the page. */
const reasons =
  /(?<![:“"„][^.!?]*),? (?:because|weil|damit|so (?:that|people|everyone|you|they|it|we|i)(?:[’']\p{L}+)?) [^.!?:“”"„]*|, (?:silly me|my mistake|mein fehler)(?!\p{L})/giu

/** What is listed further has to say by itself that it is for the page. */
const again = { add: 'plus', remove: 'remove' } as const

/** Each of them lays the design out anew. */
const mostWishes = 20

/** "Delete slide 4. Wait, no": only what follows counts. */
const takenBack = new RegExp(
  `(?:${listed('wait,? no, no,? wait, no,? sorry, forget (?:it|that), actually no, just kidding', 'halt,? nein, nein,? halt, nein,? sorry, vergiss (?:es|das), ach nein, quatsch')})[,.!]?`,
  'iu',
)

/** The pictures for an app store are its pages. */
const countedPicture = new RegExp(`(?<=${counted.source} )(?:${things.picture})`, 'giu')

function readClause(asked: string, shown: Shown): Edit | undefined {
  if (isErrand(asked)) return undefined
  const isListing = shown.plan.setup === 'store-listing' && asked.search(renewed) < 0
  const clause = inOrder(isListing ? asked.replace(countedPicture, 'screen') : asked)
  const about = pageSaidIn(clause, shown)
  if (!about) return firstOf([...ofDesign, ...onPages], clause, shown)
  const { page } = about
  const failed = { en: 'All formats of a campaign say the same.', de: 'Alle Formate einer Kampagne sagen dasselbe.' }
  if (shown.plan.setup === 'multi-resolution') return look(about.said, { ...shown, page }) ?? { failed }
  const slot = shown.plan.pages[page]?.slot ?? page
  const rows = shown.rows.filter((row) => row.page === slot)
  return (
    firstOf([styleReader, newPicture, ...onPages], inOrder(plainly(about.said.replace(/^: /, 'say: '))), {
      ...shown,
      page,
      rows,
    }) ?? firstOf([...ofDesign, move, removal], clause, shown)
  )
}

/** The first reader that is sure, else the first that has a question. */
function firstOf(among: readonly Reader[], clause: string, shown: Shown): Edit | undefined {
  let doubt: Edit | undefined
  for (const read of among) {
    const means = read(clause, shown)
    if (means && !means.asks) return means
    doubt ??= means
  }
  return doubt
}
