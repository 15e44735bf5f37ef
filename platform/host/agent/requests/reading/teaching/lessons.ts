import { readFileSync } from 'node:fs'
import { brotliDecompressSync } from 'node:zlib'
import { wordsOf } from '../../../../design/plan/brief/reading/wordsOf'
import { type Mark, type Marked, roleOf } from '../marks'

type Known = Omit<Marked, 'certainty'>

/** A request of which is known what its words are there for, and the texts of the design that it is about. */
export interface Lesson {
  readonly texts: readonly string[]
  readonly request: string
  readonly marks: readonly Known[]
}

/** All marked requests, in blocks that each begin with the texts of a design. */
export const examplesFile = new URL('examples.br', import.meta.url)
export const packedExamples = (): string => brotliDecompressSync(readFileSync(examplesFile)).toString()

/** What people say most often, which has to be read without a fault. */
export const plainOrders = (): readonly Block[] =>
  blocksIn(readFileSync(new URL('orders.txt', import.meta.url), 'utf8'))

export interface Block {
  readonly language: 'en' | 'de'
  readonly texts: readonly string[]
  readonly requests: readonly string[]
}

/** Every tenth block is no lesson, so that it tells how well others are read. */
export const isExam = (place: number): boolean => place % 10 === 9

export const blocksIn = (examples: string): readonly Block[] =>
  examples.split(/\n(?=# )/).flatMap((block) => {
    const [head = '', ...lines] = block.split('\n')
    const [, language, texts = ''] = /^# (en|de) \| (.+)$/.exec(head.trim()) ?? []
    const requests = lines.map((line) => line.trim()).filter(Boolean)
    return language ? { language: language as Block['language'], texts: texts.split(' / '), requests } : []
  })

const marked = /\[(\w+): ([^\]]*)\]/g

export function lessonOf(marked: string, texts: readonly string[]): Lesson {
  const marks: Known[] = []
  let request = ''
  for (const part of partsOf(marked)) {
    const from = request.length
    request += part.text
    if (part.mark) marks.push({ mark: part.mark, text: part.text, from, to: request.length })
  }
  return { texts, request, marks }
}

/** A request in parts with a mark and without one. */
export function partsOf(request: string): readonly { readonly mark?: Mark; readonly text: string }[] {
  const found = [...request.matchAll(marked)]
  const starts = [0, ...found.map(({ index, 0: whole }) => index + whole.length)]
  return starts.flatMap((start, at) => {
    const next = found[at]
    return [
      { text: request.slice(start, next?.index) },
      ...(next ? [{ mark: next[1] as Mark, text: next[2] ?? '' }] : []),
    ]
  })
}

export function rolesIn({ request, marks }: Lesson): readonly number[] {
  let last: Known | undefined
  return wordsOf(request).map(({ from, to }) => {
    const mark = marks.find((each) => each.from < to && from < each.to)
    const role = mark ? roleOf(mark.mark, mark === last) : 0
    last = mark
    return role
  })
}
