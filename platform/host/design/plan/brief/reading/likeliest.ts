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
export function likeliest<State>(
  words: number,
  states: readonly State[],
  { suits, follows }: Chances<State>,
): readonly State[] {
  let ways: readonly Way<State>[] = [{ sum: 0 }]
  for (let place = 0; place < words; place++)
    ways = states.map((state) => {
      const own = suits(place, state)
      return best(
        ways.map((before) => ({ state, before, sum: before.sum + follows(before.state, state, place) + own })),
      )
    })
  const found: State[] = []
  for (let way: Way<State> | undefined = best(ways); way?.state !== undefined; way = way.before) found.push(way.state)
  return found.reverse()
}

const best = <State>(ways: readonly Way<State>[]): Way<State> =>
  ways.reduce((one, other) => (other.sum > one.sum ? other : one))
