import { inTurn } from 'basics/lists'

/** What the placeholder reads, and for how many milliseconds. */
interface TypedFrame {
  readonly text: string
  readonly pause: number
}

const slowAfter = new Set([',', '.', '…', '—'])

/** Types the examples one after the other, without end, as somebody would who thinks while typing. */
export function* typedExamples(
  fixed: string,
  examples: readonly string[],
  random: () => number = Math.random,
): Generator<TypedFrame, never> {
  yield { text: fixed, pause: 1200 }
  for (let turn = 0; ; turn++) {
    const letters = [...inTurn(examples, turn)]
    const shown = (length: number) => letters.slice(0, length).join('')
    for (const [index, letter] of letters.slice(0, -1).entries()) {
      const thinking = slowAfter.has(letter) ? 60 : 0
      yield { text: shown(index + 1), pause: 13 + random() * 9 + thinking }
    }
    yield { text: shown(letters.length), pause: 5000 }
    for (let length = letters.length - 3; length > 0; length -= 3) yield { text: shown(length), pause: 10 }
    yield { text: '', pause: 180 }
  }
}
