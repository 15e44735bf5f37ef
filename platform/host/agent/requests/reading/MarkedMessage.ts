import { type Phrase, sentencesOf } from '../../../design/plan/brief/reading/wordsOf'
import { partsOf } from '../clauses'
import { plainly } from '../grammar'
import { type Mark, type Marked, marksIn } from './marks'

interface Placed extends Marked {
  readonly sentence: number
  /** The part of its sentence in which it ends. */
  readonly part: number
}

/** A message whose words that matter are marked, and what stands where in it. */
export class MarkedMessage {
  readonly marks: readonly Placed[]
  readonly #sentences: readonly Phrase[]

  constructor(
    readonly text: string,
    texts: readonly string[],
  ) {
    this.#sentences = sentencesOf(text)
    this.marks = marksIn(text, texts).map((marked) => {
      const sentence = this.#sentences.findIndex(({ to }) => marked.from < to)
      const { text = '', from = 0 } = this.#sentences[sentence] ?? {}
      return { ...marked, sentence, part: partsOf(text).ends.findIndex((end) => marked.to <= from + end) }
    })
  }

  /** The nearest other one of this kind. */
  nearest(of: Placed, mark: Mark): Placed | undefined {
    const distance = (each: Placed) =>
      Math.max(each.from - of.to, of.from - each.to) / this.text.length +
      (each.sentence === of.sentence ? Math.abs(each.part - of.part) : 100 * Math.abs(each.sentence - of.sentence))
    const others = this.marks.filter((each) => each.mark === mark && each !== of)
    return others.sort((one, other) => distance(one) - distance(other))[0]
  }

  /** The one of this kind that belongs to another. */
  companion(of: Placed, mark: Mark): Placed | undefined {
    // "The date bigger and in red": both are said of what stands before them.
    const before = this.marks.findLast(
      (each) => each.mark === mark && each.sentence === of.sentence && each.to <= of.from,
    )
    if (mark === 'thing' && before) return before
    const found = this.nearest(of, mark)
    // "Cod is off. Put hake instead"
    const farthest = mark === 'old' ? 1 : 0
    const isOwn = found && this.nearest(found, of.mark) === of && Math.abs(found.sentence - of.sentence) <= farthest
    return isOwn ? found : undefined
  }

  /** The parts that say these words and nothing of another kind, the longest first. */
  clausesOf(marked: readonly Placed[]): readonly Phrase[] {
    const [{ sentence: place } = { sentence: -1 }] = marked
    const sentence = this.#sentences[place]
    if (!sentence || marked.some((each) => each.sentence !== place)) return []
    const { starts, ends } = partsOf(sentence.text)
    const start = starts.findLast((start) => marked.every(({ from }) => sentence.from + start <= from)) ?? 0
    const end = ends.find((end) => marked.every(({ to }) => to <= sentence.from + end)) ?? sentence.text.length
    const own = { text: sentence.text.slice(start, end), from: sentence.from + start, to: sentence.from + end }
    const others = this.marks.filter((each) => marked.every(({ mark }) => mark !== each.mark))
    const isAlone = ({ from, to }: Phrase) => others.every((each) => each.to <= from || to <= each.from)
    // "Remove the time and the price", "too blue, something warmer"
    const isListed = /^(?:look|gone|move)$/.test(marked[0]?.mark ?? '')
    return [...(isListed ? [sentence] : []), own]
      .filter(isAlone)
      .map((phrase) => ({ ...phrase, text: plainly(phrase.text) }))
  }

  /** What a sentence says besides its marks. */
  around({ sentence: place }: Placed): string {
    const { text, from: start } = this.#sentences[place] ?? { text: '', from: 0 }
    return this.marks
      .filter((each) => each.sentence === place)
      .reduceRight((rest, { from, to }) => `${rest.slice(0, from - start)} ${rest.slice(to - start)}`, text)
  }
}
