/** How many numbers belong to a command. */
const numbersPerCommand = { M: 2, L: 2, T: 2, H: 1, V: 1, C: 6, S: 4, Q: 4, A: 7, Z: 0 }

interface PathCommand {
  readonly letter: keyof typeof numbersPerCommand
  readonly isRelative: boolean
  readonly numbers: readonly number[]
}

function* commandsOf(path: string): Generator<PathCommand> {
  // The e of an exponent is not in the list, so 1e2 does not start a command.
  for (const [command] of path.matchAll(/[MLHVZCSQTA][^MLHVZCSQTA]*/gi)) {
    const letter = command.charAt(0)
    // A minus or a second point begins a new number: 0-.5 gives 0 and -0.5.
    const numbers = (command.match(/-?(?:\d+\.?\d*|\.\d+)(?:e[-+]?\d+)?/gi) ?? []).map(Number)
    yield { letter: letter.toUpperCase() as PathCommand['letter'], isRelative: letter > 'Z', numbers }
  }
}

/** How many points a path goes through. */
export function countPathPoints(path: string): number {
  let count = 0
  // M0 0 10 0 has four numbers, so two points; a command with too few still counts as one.
  for (const { letter, numbers } of commandsOf(path))
    if (letter !== 'Z') count += Math.max(1, Math.floor(numbers.length / numbersPerCommand[letter]))
  return count
}

type Vector = readonly [x: number, y: number]

/** The sides of a path, each from where the last one ended; nothing for a path with curves. */
export function straightEdges(path: string): readonly Vector[] | undefined {
  const edges: Vector[] = []
  let at: Vector = [0, 0]
  let start: Vector | undefined
  const lineTo = (to: Vector) => {
    edges.push([to[0] - at[0], to[1] - at[1]])
    at = to
  }
  for (const { letter, isRelative, numbers } of commandsOf(path)) {
    // One curve rules out the whole path, even if sides were found before.
    if ('CSQTA'.includes(letter)) return undefined
    if (letter === 'Z') {
      // The closing side has no length if the path already ended at its start.
      if (start) lineTo(start)
      continue
    }
    const length = numbersPerCommand[letter]
    // Numbers left over after the last full set are ignored.
    for (let index = 0; index + length <= numbers.length; index += length) {
      const [first = 0, second = 0] = numbers.slice(index, index + 2)
      // Read for each set, because lineTo moves at.
      const [x, y] = isRelative ? at : [0, 0]
      if (letter === 'H') lineTo([x + first, at[1]])
      else if (letter === 'V') lineTo([at[0], y + first])
      else if (letter === 'M' && index === 0) {
        // Moving draws no side; further pairs after an M are lines.
        at = [x + first, y + second]
        start = at
      } else lineTo([x + first, y + second])
    }
  }
  return edges
}
