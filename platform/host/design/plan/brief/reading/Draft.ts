import { itemAt } from 'basics/lists'
import type { Span } from '../../../values/valuesIn'
import type { Clause } from './meaningOf'
import { ratingsFor } from './ratings'
import { isOnPage, type Role, rolesOf } from './rolesOf'
import { clauseEnds, type Phrase, type Run, runsOf, sentenceEnds, type Word } from './wordsOf'

/**
 * How much surer than of the rest it has to be that words are only said to whoever designs. What is on the page even with the `least`
 * caution belongs there, and what isn't with the `most` doesn't; of whole clauses between them the person is asked.
 * Of 150 messages that it hadn't learned from a fifth brings a question. With a narrower band more is misread, with a wider one only
 * the questions get more.
 */
const cautions = { least: -1.25, usual: 0.5, most: 0.75, doubt: 1.5 }

/** A brief while it is read: what each word is for as far as one can tell by now. */
export class Draft {
  readonly clauses: readonly Run[]
  readonly sentences: readonly Run[]
  readonly found: Role[]
  readonly usual: readonly Role[]
  readonly doubt: readonly Role[]
  readonly #least: readonly Role[]
  readonly #most: readonly Role[]
  /** With less faith in wishes for the form. */
  readonly #offered: readonly Role[]

  constructor(
    readonly brief: string,
    readonly words: readonly Word[],
  ) {
    const ratings = ratingsFor(words)
    const readWith = (told: number, wished = 0) => rolesOf(words, ratings, { told, wished })
    this.#least = readWith(cautions.least)
    this.usual = readWith(cautions.usual)
    this.#most = readWith(cautions.most)
    this.doubt = readWith(cautions.doubt)
    this.#offered = readWith(cautions.usual, 1)
    this.found = [...this.usual]
    this.clauses = [...new Set(runsOf(words, clauseEnds))]
    this.sentences = [...new Set(runsOf(words, sentenceEnds))]
  }

  give({ from, to }: Span, roleOf: (place: number) => Role): void {
    for (let place = from; place < to; place++) this.found[place] = roleOf(place)
  }

  /** Makes it a phrase of the page. */
  put = (span: Span): void => this.give(span, (place) => (place > span.from ? 'goesOn' : 'begins'))

  /** Leaves on the page what is there with any caution. */
  doubtAll = (span: Span): void => this.give(span, (place) => itemAt(this.#least, place))

  phraseOf(span: Span): Phrase {
    const [{ from }, { to }] = [itemAt(this.words, span.from), itemAt(this.words, span.to - 1)]
    return { text: this.brief.slice(from, to), from, to }
  }

  clauseOf(span: Span): Clause {
    const [own, last] = [this.words.slice(span.from, span.to), itemAt(this.words, span.to - 1)]
    const shareIn = (read: readonly Role[]) => read.slice(span.from, span.to).filter(isOnPage).length / own.length
    const usual = shareIn(this.usual)
    return {
      ...this.phraseOf(span),
      isMarked: own[0]?.gap === 'colon' || own.some(({ isQuoted }) => isQuoted),
      // Of "We have our market on Friday" the parts are clear that make its headline and its date.
      isOpen: shareIn(this.#least) <= 1 / 3 && shareIn(this.#most) > 1 / 2 && Math.abs(usual - 1 / 2) > 1 / 4,
      isCried: this.brief[last.whole.to - 1] === '!',
      isOffered: own.length < 6 && usual === 0 && shareIn(this.#offered) === 1,
      isPrinted: usual > 0 && own[0]?.gap !== 'line',
    }
  }
}
