import { itemAt } from 'basics/lists'

/** What so many words may be, by how well each role suits each of them and follows the one before it. */
interface Chances {
  readonly suits: (place: number, role: number) => number
  readonly follows: (before: number | undefined, role: number, place: number) => number
}

/** Tells how sure it is, from 0 to 1, that words have just these roles, and that what follows them doesn't have another one. */
export function certaintyOf(words: number, roles: readonly number[], { suits, follows }: Chances) {
  // Of all ways to read the words up to each one, and from there on
  const [ahead, back]: [number[][], number[][]] = [[], []]
  for (let place = 0; place < words; place++)
    ahead[place] = roles.map((role) => {
      const before = ahead[place - 1]?.map((sum, before) => sum + follows(before, role, place))
      return sumOf(before ?? [follows(undefined, role, place)]) + suits(place, role)
    })
  const after = (place: number, role: number) => (next: number) =>
    follows(role, next, place + 1) + suits(place + 1, next) + itemAt(itemAt(back, place + 1), next)
  for (let place = words - 1; place >= 0; place--)
    back[place] = roles.map((role) => (place === words - 1 ? 0 : sumOf(roles.map(after(place, role)))))
  const all = sumOf(itemAt(ahead, words - 1))
  return (from: number, found: readonly number[], other: number): number => {
    let [sum, last, place] = [itemAt(itemAt(ahead, from), itemAt(found, 0)), itemAt(found, 0), from]
    for (const role of found.slice(1)) {
      place++
      sum += follows(last, role, place) + suits(place, role)
      last = role
    }
    const rest = place === words - 1 ? 0 : sumOf(roles.filter((role) => role !== other).map(after(place, last)))
    return Math.exp(sum + rest - all)
  }
}

/** Sums up likelihoods that are given by their logarithms. */
function sumOf(logarithms: readonly number[]): number {
  const most = Math.max(...logarithms)
  if (most === Number.NEGATIVE_INFINITY) return most
  let sum = 0
  for (const each of logarithms) sum += Math.exp(each - most)
  return most + Math.log(sum)
}
