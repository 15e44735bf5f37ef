interface Chances<State> {
  readonly suits: (place: number, state: State) => number
  readonly follows: (before: State | undefined, state: State, place: number) => number
}

/** The likeliest way to read a text up to a word. */
interface Way<State> {
  readonly sum: number
  readonly state?: State
  readonly before?: Way<State>
}

/** What so many words most likely are, by how well each state suits each word and follows the one before it. */
export const likeliest = <State>(words: number, states: readonly State[], chances: Chances<State>): readonly State[] =>
  likeliestFew(words, states, chances, 1)[0] ?? []

/** The same with the next likeliest. */
export function likeliestFew<State>(
  words: number,
  states: readonly State[],
  { suits, follows }: Chances<State>,
  count: number,
): readonly (readonly State[])[] {
  let ways: readonly (readonly Way<State>[])[] = [[{ sum: 0 }]]
  for (let place = 0; place < words; place++)
    ways = states.map((state) => {
      const own = suits(place, state)
      return best(
        ways.flatMap((few) => {
          const step = few[0] ? follows(few[0].state, state, place) + own : Number.NEGATIVE_INFINITY
          return step === Number.NEGATIVE_INFINITY
            ? []
            : few.map((before) => ({ state, before, sum: before.sum + step }))
        }),
        count,
      )
    })
  return best(ways.flat(), count).map((last) => {
    const found: State[] = []
    for (let way: Way<State> | undefined = last; way?.state !== undefined; way = way.before) found.push(way.state)
    return found.reverse()
  })
}

const best = <State>(ways: readonly Way<State>[], count: number): readonly Way<State>[] => {
  if (count > 1) return ways.toSorted((one, other) => other.sum - one.sum).slice(0, count)
  const [first, ...others] = ways
  return first ? [others.reduce((one, other) => (other.sum > one.sum ? other : one), first)] : []
}
