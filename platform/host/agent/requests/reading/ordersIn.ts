import type { Phrase } from '../../../design/plan/brief/reading/wordsOf'
import type { Shown } from '../Edit'
import { pageMeant, pageSaidIn } from '../pageMeant'
import { wherever } from '../vocabulary'
import { isOfDesign } from '../words'
import { exchangeOf } from './exchangeOf'
import { MarkedMessage } from './MarkedMessage'
import type { Mark, Marked } from './marks'

/** What a person wants of one thing. */
export interface Order {
  readonly mark: Mark
  /** The words that matter for it. */
  readonly marked: readonly [Marked, ...Marked[]]
  /** The parts of the message that say it and nothing else, the longest first. */
  readonly clauses: readonly Phrase[]
  /** The same in the words that the readers of requests know, the most precise way first. */
  readonly ways: readonly string[]
}

/** What may belong to each mark. */
const companions: Partial<Record<Mark, readonly Mark[]>> = {
  new: ['old', 'where'],
  picture: ['old', 'where'],
  look: ['thing', 'where'],
  page: ['add', 'where'],
  add: ['page', 'where'],
  move: ['where'],
  gone: ['where'],
}

/** "The address has changed": what is there is wrong, but nobody wants to be without it. */
const outdated = wherever(
  "changed, wrong, not right, isn[’']t right, out of date, update",
  'stimmt nicht, stimmen nicht, falsch, geändert, anders',
)

/** Letters in which a message has said what it wants; what follows was pasted along. */
const longest = 1000

/** The orders that a message gives, in whatever words it does. */
export function ordersIn(text: string, shown: Shown): readonly Order[] {
  const message = new MarkedMessage(
    text.slice(0, longest),
    shown.rows.map((row) => row.text),
  )
  return message.marks.flatMap((main) => {
    const { mark } = main
    if (mark === 'gone' && message.around(main).search(outdated) >= 0) return []
    const beside = (companions[mark] ?? []).flatMap((each) => message.companion(main, each) ?? [])
    const other = mark === 'move' && !beside[0] ? message.nearest(main, 'move') : undefined
    const said = (of: Mark) => beside.find((each) => each.mark === of)?.text
    const ways = other
      ? [`swap ${main.text} and ${other.text}`]
      : mark === 'new'
        ? [
            ...exchangeOf(said('old'), unquoted(main.text), message.around(main), shown),
            // "The soup is off, we have pie 6 instead"
            ...(message.companion(main, 'gone') ? [`add ${main.text}`] : []),
          ]
        : waysToSay(main, said, /(?<!\p{L})(?:dass|that) $/iu.exec(text.slice(0, main.from))?.[0])
    const marked = [main, ...beside, ...(other ? [other] : [])] as const
    const clauses = mark === 'add' ? [] : message.clausesOf(marked)
    const where = isPlaced(mark) ? said('where') : undefined
    return ways.length > 0 ? { mark, marked, clauses, ways: where ? placed(ways, main.text, where, shown) : ways } : []
  })
}

const isPlaced = (mark: Mark): boolean => mark !== 'move' && mark !== 'page'

const unquoted = (text: string): string => text.replace(/^[“"„]|[”"“]+$/g, '')

/** Said of one page, an order holds for no other; any other place is only a wish. */
function placed(ways: readonly string[], text: string, where: string, shown: Shown): readonly string[] {
  const there = ways.map((way) => `${way} ${where}`)
  if (pageSaidIn(where, shown)) return there
  return pageMeant(where, shown) === undefined ? [...there, ...ways] : [`${where}: ${text}`]
}

function waysToSay({ mark, text }: Marked, said: (mark: Mark) => string | undefined, that?: string): readonly string[] {
  switch (mark) {
    case 'picture': {
      const old = said('old')
      return [...(old ? [`replace ${old} with ${text}`] : []), `a picture of ${text}`]
    }
    case 'look':
      return [`make ${said('thing') ?? 'it'} ${text}`]
    case 'add':
      if (said('page')) return []
      // "Write that dogs are welcome", "add the names of our sponsors"
      if (that || isOfDesign(text)) return [`add ${that ?? ''}${text}`]
      return [`add “${unquoted(text).replace(/^(?:an?|eine?n?) /, '')}”`]
    case 'page':
      return [['add', text, said('where')].filter(Boolean).join(' ') + (said('add') ? `: ${said('add')}` : '')]
    case 'move':
      return said('where') ? [`move ${text} ${said('where')}`] : []
    case 'gone':
      return [`remove ${text}`]
    case 'film':
      return [`the film ${text}`]
    case 'format':
      return [`also ${text}`]
    default:
      return []
  }
}
